import type { BadgeName } from '#/assets/badges';

/** The codes of a brand's credit and debit cards, and its badge. The codes are sent as they stand, accents included. */
type Brand = { credit: string; debit: string; badge: BadgeName };

const UNKNOWN = 'UNKNOWN';

/** By the names of the card-validator library. */
const brands: Record<string, Brand> = {
  mastercard: { credit: 'mastercard', debit: 'MAESTRO', badge: 'mastercard' },
  maestro: { credit: UNKNOWN, debit: 'MAESTRO', badge: 'mastercard' },
  visa: { credit: 'visa', debit: 'VISA_ELECTRON', badge: 'visa' },
  elo: { credit: 'ELO_CRÉDITO', debit: 'ELO_CRÉDITO', badge: 'elo' },
  hipercard: { credit: 'HIPERCARD', debit: 'HIPERCARD', badge: 'hipercard' },
};

/** What is sent as the brand of a typed card. */
export const brandCode = (name: string | undefined, kind: 'CREDITO' | 'DEBITO') =>
  brands[name ?? '']?.[kind === 'DEBITO' ? 'debit' : 'credit'] ?? UNKNOWN;

export const badgeOf = (code: string) =>
  Object.values(brands).find(({ credit, debit }) =>
    [credit, debit].some((one) => one !== UNKNOWN && one.toUpperCase() === code.toUpperCase()),
  )?.badge;
