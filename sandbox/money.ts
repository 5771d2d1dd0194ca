/**
 * Writes 12.5 as "R$ 12,50", with a space that doesn't break and no separator for thousands.
 */
export const reais = (value: number) => `R$\u00a0${value.toFixed(2).replace('.', ',')}`;
