/** Whole cents: sums of reais have none of their own. */
export const roundToCents = (amount: number) => Math.round((amount + Number.EPSILON) * 100) / 100;

/** "R$ 1234,50"; without an amount only the sign. */
export const money = (amount: number | undefined) =>
  `R$ ${Number.isFinite(amount) ? roundToCents(amount!).toFixed(2).replace('.', ',') : ''}`;

/** What something costs; empty where that was not told. */
export const price = (amount: number | undefined) => {
  if (!Number.isFinite(amount)) return '';
  return amount! > 0 ? money(amount) : 'Grátis';
};

/** What several things cost together; not a number where one of the prices was not told. */
export const sumOf = (amounts: (number | undefined)[]) =>
  amounts.reduce<number>((sum, amount = Number.NaN) => sum + amount, 0);
