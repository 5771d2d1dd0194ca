import type { Words } from '#/contexts/askInWords';
import type { Method, PaymentOption } from '#/services/payments';

/** What can be paid in the app. */
export type UseName = 'fees' | 'enrolment' | 'tickets';

/** How something is paid in one way. */
type Way = {
  /** Where a card is typed. `open`: it stands there. `row`: behind a row of its own. `alone`: if nothing else is offered. */
  fields?: 'open' | 'row' | 'alone';
  /** What is told when this way is chosen. */
  notice?: Words;
  /** What is asked before something is sent; a saved card's security code is a question already. */
  question?: Words;
};

type PaymentMethod = {
  name: string;
  /** What it is called among the payments that were made; nothing where none can be. */
  listed?: string;
  /** What stands for it in the codes of answers. */
  code: 'BOLETO' | 'CARTAO' | 'PIX';
  /** What can be paid with it. */
  pays: Partial<Record<UseName, Way>>;
};

/** Asked before an enrolment is sent or paid. */
export const lastStep: Words = ['onlineSubscriptionMessages', 'COD_INSCRICAO_CONFIRMACAO_ULTIMA_ETAPA'];

/** All that tells the ways to pay apart, in the order in which they are offered. */
export const paymentMethods: Record<Method, PaymentMethod> = {
  BOLETO: {
    name: 'Boleto bancário',
    listed: 'Boleto',
    code: 'BOLETO',
    pays: {
      fees: { question: ['general', 'COD_BOLETO_CONFIRMACAO'] },
      enrolment: {
        notice: ['onlineSubscriptionMessages', 'COD_INSCRICAO_BOLETO_CONFIRMACAO'],
        question: lastStep,
      },
    },
  },
  CREDITO: {
    name: 'Cartão de crédito',
    listed: 'Cartão de crédito',
    code: 'CARTAO',
    pays: {
      fees: { fields: 'open' },
      enrolment: { fields: 'open', question: lastStep },
      tickets: { fields: 'alone' },
    },
  },
  DEBITO: {
    name: 'Cartão de débito',
    listed: 'Cartão de débito',
    code: 'CARTAO',
    pays: { fees: { fields: 'row' }, enrolment: { fields: 'open' } },
  },
  PIX: { name: 'Pix', code: 'PIX', pays: { tickets: {} } },
};

/** The ways to pay something, among those that the server lists. */
export const methodsFor = (use: UseName, options: PaymentOption[]) =>
  (Object.keys(paymentMethods) as Method[]).filter(
    (method) => paymentMethods[method].pays[use] && options.some(({ tipo }) => tipo === method),
  );

export const isCard = (method: Method | undefined): method is 'CREDITO' | 'DEBITO' =>
  !!method && paymentMethods[method]?.code === 'CARTAO';

/** The code of the text for an answer's code: credit and debit cards have texts of their own. */
export const textCodeOf = (cod = '', method?: Method) =>
  isCard(method) && /^COD_PAGAMENTO_CARTAO_(APROVADO|AGUARDANDO_CONFIRMACAO|NEGADO|ERRO)$/.test(cod)
    ? `${cod}_${method}`
    : cod;
