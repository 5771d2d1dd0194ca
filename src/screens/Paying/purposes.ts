import { itemCount } from '#/screens/Paying/PaymentSummary';
import type { Purpose } from '#/screens/Paying/paymentMethods';

type Form = {
  /** Offers saved cards. The member API holds them, and only it can charge them. */
  savedCards?: boolean;
  /** `send` checks the fields of the card, with its own texts; the form does not. */
  checksItself?: boolean;
  count: (count: number) => string;
  /** The code of the text for a refusal without a text of its own. */
  refused: string;
  /** The person can't leave before the outcome is known: the place or the tickets would be given back. */
  waitsForOutcome?: boolean;
};

/** What the payment form is like for each purpose; in which ways one can pay is said in `paymentMethods`. */
export const purposes: Record<Purpose, Form> = {
  fees: { savedCards: true, count: itemCount, refused: 'SEM_COD' },
  enrolment: { savedCards: true, count: itemCount, refused: 'SEM_COD', waitsForOutcome: true },
  tickets: {
    checksItself: true,
    count: (count) => `${count} ${count > 1 ? 'ingresso(s)' : 'ingresso'}`,
    refused: 'COD_BILHETERIA_ERRO_PAGAMENTO',
    waitsForOutcome: true,
  },
};
