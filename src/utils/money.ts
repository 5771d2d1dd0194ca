/** Whole cents: sums of reais have none of their own. */
export const inCents = (amount: number) => Math.round((amount + Number.EPSILON) * 100) / 100;

/** "R$ 1234,50"; without an amount only the sign. */
export const money = (amount: number | null | undefined) =>
  `R$ ${Number.isFinite(amount) ? inCents(amount!).toFixed(2).replace('.', ',') : ''}`;

/** What one thing costs. */
export const price = (amount: number | null | undefined) => ((amount ?? 0) > 0 ? money(amount) : 'Grátis');
