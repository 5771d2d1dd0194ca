/** The only kinds of address that a text from outside may open. */
export const isOpenable = (address: string) => /^(https?:\/\/|mailto:|tel:)/i.test(address);
