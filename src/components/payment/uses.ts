import { itemCount } from '#/components/payment/PaymentSummary';
import type { Method } from '#/services/payments';
import type { FileName } from '#/store/remoteFiles';

/** A text by its code, and the file that holds it. */
export type Words = [file: FileName, cod: string];

export type Use = {
  /** `open`: the card's fields stand there. `row`: behind a row of their own. `alone`: if nothing else is offered. */
  fields: Partial<Record<Method, 'open' | 'row' | 'alone'>>;
  /** Cards are saved with the member API, and only there can they be paid with. */
  savedCards?: boolean;
  /** Whoever pays looks for missing data too, and has texts of its own for them. */
  checksItself?: boolean;
  /** What is told when a way to pay is chosen. */
  notices?: Partial<Record<Method, Words>>;
  /** What is asked before something is sent; a saved card's security code is a question already. */
  questions?: Partial<Record<Method, Words>>;
  count: (count: number) => string;
  /** The code of the text for a refusal that has none. */
  refused: string;
  /** Nobody leaves before the outcome is known: what is held would be given back. */
  waitsForOutcome?: boolean;
};

const lastStep: Words = ['onlineSubscriptionMessages', 'COD_INSCRICAO_CONFIRMACAO_ULTIMA_ETAPA'];

/** What the payment form is like for each thing that is paid with it. */
const table = {
  fees: {
    fields: { CREDITO: 'open', DEBITO: 'row' },
    savedCards: true,
    questions: { BOLETO: ['general', 'COD_BOLETO_CONFIRMACAO'] },
    count: itemCount,
    refused: 'SEM_COD',
  },
  enrolment: {
    fields: { CREDITO: 'open', DEBITO: 'open' },
    savedCards: true,
    notices: { BOLETO: ['onlineSubscriptionMessages', 'COD_INSCRICAO_BOLETO_CONFIRMACAO'] },
    questions: { BOLETO: lastStep, CREDITO: lastStep },
    count: itemCount,
    refused: 'SEM_COD',
    waitsForOutcome: true,
  },
  tickets: {
    fields: { CREDITO: 'alone' },
    checksItself: true,
    count: (count) => `${count} ${count > 1 ? 'ingresso(s)' : 'ingresso'}`,
    refused: 'COD_BILHETERIA_ERRO_PAGAMENTO',
    waitsForOutcome: true,
  },
} satisfies Record<string, Use>;

export type UseName = keyof typeof table;

export const uses: Record<UseName, Use> = table;
