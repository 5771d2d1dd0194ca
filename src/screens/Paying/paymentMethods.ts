import type { Words } from '#/contexts/askInWords';
import type { Method, PaymentOption } from '#/services/payments';

/** What the payment form is used for. */
export type Purpose = 'fees' | 'enrolment' | 'tickets';

/** What one way to pay is like for one purpose. */
type Way = {
  /**
   * When the fields of a new card show. `open`: always. `row`: after "Adicionar novo cartão". `alone`: if there is no
   * other way to pay.
   */
  fields?: 'open' | 'row' | 'alone';
  /** The text that shows when this way is chosen. */
  notice?: Words;
  /** Asked before the payment is sent, unless a saved card's security code was asked for. */
  question?: Words;
};

type PaymentMethod = {
  name: string;
  /** Its name in the list of payments. Only those of the member API stand there. */
  listed?: string;
  /** Its name in the codes of answers, as in "COD_PAGAMENTO_CARTAO_NEGADO". */
  code: 'BOLETO' | 'CARTAO' | 'PIX';
  /** The purposes for which it is offered. */
  pays: Partial<Record<Purpose, Way>>;
};

/** The question before an enrolment is sent or paid. */
export const lastStep: Words = ['onlineSubscriptionMessages', 'COD_INSCRICAO_CONFIRMACAO_ULTIMA_ETAPA'];

/** The ways to pay, in the order in which they are offered. */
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

/** The ways to pay that the server lists and that fit the purpose. */
export const methodsFor = (use: Purpose, options: PaymentOption[]) =>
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
