const isSecret = (name: string, value: unknown) =>
  (/senha|cvv/i.test(name) && value && typeof value === 'string') ||
  (name === 'numero' && /^\d{13,19}$/.test(String(value)));

/** A JSON text without what people have typed that may be theirs elsewhere too: passwords, bank cards. */
export const masked = (text: string) =>
  JSON.stringify(JSON.parse(text), (name, value) => (isSecret(name, value) ? '***' : value));
