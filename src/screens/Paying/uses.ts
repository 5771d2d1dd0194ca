import { itemCount } from '#/screens/Paying/PaymentSummary';
import type { UseName } from '#/screens/Paying/paymentMethods';

type Use = {
  /** Cards are saved with the member API, and only there can they be paid with. */
  savedCards?: boolean;
  /** Whoever pays looks for missing data too, and has texts of its own for them. */
  checksItself?: boolean;
  count: (count: number) => string;
  /** The code of the text for a refusal that has none. */
  refused: string;
  /** Nobody leaves before the outcome is known: what is held would be given back. */
  waitsForOutcome?: boolean;
};

/** What the payment form is like for each thing that is paid with it; `paymentMethods` tells in which ways. */
export const uses: Record<UseName, Use> = {
  fees: { savedCards: true, count: itemCount, refused: 'SEM_COD' },
  enrolment: { savedCards: true, count: itemCount, refused: 'SEM_COD', waitsForOutcome: true },
  tickets: {
    checksItself: true,
    count: (count) => `${count} ${count > 1 ? 'ingresso(s)' : 'ingresso'}`,
    refused: 'COD_BILHETERIA_ERRO_PAGAMENTO',
    waitsForOutcome: true,
  },
};
