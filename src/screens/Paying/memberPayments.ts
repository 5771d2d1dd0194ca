import type { Person } from '#/database/person';
import { RealmHelper } from '#/database/RealmHelper';
import { bankPages } from '#/screens/Paying/bankPages';
import { paymentMethods } from '#/screens/Paying/paymentMethods';
import { payOnce } from '#/screens/Paying/payOnce';
import { type Answer, codeOf } from '#/services/call';
import {
  type Id,
  type Method,
  type PaymentChoice,
  type PaymentOrder,
  type PaymentRequest,
  type PaymentResult,
  paymentService,
} from '#/services/payments';
import { forget, reread } from '#/services/query';
import { credentialType } from '#/utils/credentialType';
import { readDate } from '#/utils/dateUtils';
import { roundToCents } from '#/utils/money';

/** Something that is paid with the member API: a course fee, the charge of an enrolment. */
export type Charge = { id: Id; nome?: string; valor: number };

export type MemberPayment = PaymentResult & { paymentType: Method };

/** The end of an answer's code, by the `situacao` of the order. For any other the payment is still waiting. */
const outcomes: Record<string, string> = {
  PAGO: 'APROVADO',
  REJEITADO: 'NEGADO',
  CANCELADO: 'NEGADO',
  ESTORNADO: 'NEGADO',
};

/** Whether an order is paid, refused or cancelled, and not waiting any more. */
export const isDecided = (situacao: string | undefined) => !!outcomes[situacao ?? ''];

export const outcomeCode = (method: Method, situacao: string | undefined) =>
  `COD_PAGAMENTO_${paymentMethods[method]?.code ?? 'CARTAO'}_${outcomes[situacao ?? ''] ?? 'AGUARDANDO_CONFIRMACAO'}`;

export const isWaiting = ({ cod }: MemberPayment) => /AGUARDANDO/.test(cod ?? '');

/** An order as the answer to its payment would have told it. */
export const paymentOf = ({ pedidoId, meio_pagamento, situacao }: PaymentOrder): MemberPayment => {
  const paymentType = meio_pagamento as Method;
  return { paymentType, cod: outcomeCode(paymentType, situacao), pedido_id: pedidoId };
};

/** Whether an answer's code says that a payment was made, or waits for its money. */
const isAccepted = (method: Method, cod: string | undefined) =>
  ['PAGO', 'EM_ABERTO'].some((situacao) => outcomeCode(method, situacao) === cod);

type Facts = { charges: string[]; total: number; method: Method };

/** A payment that was just sent is among so many newest orders. */
const NEWEST = 5;

const DAY = 24 * 60 * 60 * 1000;

/** Whether an order is another payment, also where its charges can't be read. */
const isOther = ({ data, qtd_itens, valor_total }: PaymentOrder, { charges, total }: Facts, at: number) =>
  (qtd_itens !== undefined && qtd_itens !== charges.length) ||
  (valor_total !== undefined && roundToCents(valor_total) !== total) ||
  at - (readDate(data)?.getTime() ?? at) > DAY;

/** Looks for a payment among the orders: it is the one that holds all of its charges. */
async function find(facts: Facts, at: number): Promise<Answer<MemberPayment> | 'notPaid' | undefined> {
  const { charges, method } = facts;
  const answer = await paymentService.fetchPaymentsDone();
  if (answer.kind !== 'accepted') return;
  const orders = answer.data
    // A refused order may come from an earlier try.
    .filter((order) => isAccepted(method, paymentOf(order).cod))
    .sort((a, b) => (a.data < b.data ? 1 : -1));
  for (const order of orders.slice(0, NEWEST)) {
    const details = await paymentService.fetchPaymentDetails({ path: { id: order.id } });
    if (details.kind !== 'accepted') {
      if (isOther(order, facts, at)) continue;
      return;
    }
    const { itens = [], pagamento } = details.data;
    if (!charges.every((charge) => itens.some(({ id }) => String(id) === charge))) continue;
    const payment = paymentOf(order);
    return { ...details, cod: payment.cod, data: { ...payment, boleto: pagamento?.boleto } };
  }
  return 'notPaid';
}

/** The payments of fees and enrolments, which the member API charges. */
export const memberPayments = payOnce<Facts, MemberPayment>({
  kind: 'member',
  judge: (answer, { method }) => {
    const cod = codeOf(answer);
    if (answer.kind === 'accepted' && isAccepted(method, cod)) return 'paid';
    return /^COD_PAGAMENTO_(CARTAO|BOLETO)_NEGADO$/.test(cod ?? '') ? 'refused' : undefined;
  },
  find,
});

function addressOf({ tipoDaCredencial, enderecos }: Person) {
  const address = tipoDaCredencial === credentialType.visitorCredential ? undefined : enderecos?.[0];
  if (!address) return null;
  const { logradouro, numero, complemento, bairro, cidade, estado: uf, cep } = address;
  return { logradouro, numero, complemento, bairro, cidade, uf, cep, pais: 'Brasil' };
}

export function paymentRequest(
  { method, cartao }: PaymentChoice,
  charges: Charge[],
  payer: Person,
): PaymentRequest {
  const itens = charges.map(({ id, nome = '', valor }) => ({
    valor,
    nome,
    quantidade: 1 as const,
    id,
    tipo: 'CURSO' as const,
  }));
  const boleto = method === 'BOLETO';
  return {
    pedido: boleto ? { valor_total: totalOf(charges), parcelas: 1, itens } : { itens },
    cartao,
    boleto,
    cliente: {
      nome: payer.nomeDoCredenciado,
      tipo: 'F',
      documento: payer.cpf,
      email: payer.credenciadoEmail,
      endereco: addressOf(payer),
    },
  };
}

export const totalOf = (charges: Charge[]) =>
  roundToCents(charges.reduce((sum, { valor }) => sum + valor, 0));

export async function payCharges(choice: PaymentChoice, charges: Charge[]) {
  const { method } = choice;
  const payer = (await RealmHelper.getMainUserLogged())?.user ?? {};
  const outcome = await memberPayments.pay(
    { charges: charges.map(({ id }) => String(id)), total: totalOf(charges), method },
    async () => {
      const answer = await paymentService.doPayCourses({ body: paymentRequest(choice, charges, payer) });
      if (answer.kind !== 'accepted') return answer;
      const payment = { ...answer.data, paymentType: method };
      await bankPages.keep(payment);
      return { ...answer, data: payment };
    },
  );
  // A refused payment may have left an order in the list, too.
  (outcome.step === 'paid' ? forget : reread)(paymentService.fetchPaymentsDone);
  return outcome;
}
