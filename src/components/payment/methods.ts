import type { Method, PaymentOption } from '#/services/payments';
import { strings } from '#/utils/strings';

const words = strings.paymentChoice;

export const methodNames: Record<Method, string> = {
  CREDITO: words.cardCredit,
  BOLETO: words.bankSlip,
  DEBITO: words.debtCard,
  PIX: words.pix,
};

/** The member API has no way to pay by Pix. */
const offered: Method[] = ['BOLETO', 'CREDITO', 'DEBITO'];

/** The ways to pay among what the server lists, by their names. */
export const methodsOf = (options: PaymentOption[]) =>
  offered.filter((method) => options.some(({ tipo }) => tipo === method));

export const isCard = (method: Method | undefined): method is 'CREDITO' | 'DEBITO' =>
  method === 'CREDITO' || method === 'DEBITO';
