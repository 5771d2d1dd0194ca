/** What is said of a phone number that is none. */
export const wrongPhone = 'Certifique-se de inserir o telefone corretamente, incluindo o DDD';
