import { bankPages } from '#/contexts/bankPages';
import { payOnce } from '#/contexts/payOnce';
import { RealmHelper } from '#/database/RealmHelper';
import type { Person } from '#/database/schemas';
import type { Answer } from '#/services/call';
import {
  type Id,
  type Method,
  type PaymentChoice,
  type PaymentOrder,
  type PaymentRequest,
  type PaymentResult,
  paymentService,
} from '#/services/payments';
import { question, refresh, useAnswer } from '#/services/query';
import { credentialType } from '#/utils/credentialType';
import { inCents } from '#/utils/money';

/** Something that is paid with the member API: a course fee, the charge of an enrolment. */
export type Charge = { id: Id; nome: string; valor: number };

export type MemberPayment = PaymentResult & { paymentType: Method };

/** What an order without an answer comes to, in the words of the answer that it should have had. */
const outcomes: Record<string, string> = {
  PAGO: 'APROVADO',
  REJEITADO: 'NEGADO',
  CANCELADO: 'NEGADO',
  ESTORNADO: 'NEGADO',
};

/** Whether nothing more will become of an order. */
export const isDecided = (situacao: string | undefined) => !!outcomes[situacao ?? ''];

export const outcomeCode = (method: Method, situacao: string | undefined) =>
  `COD_PAGAMENTO_${method === 'BOLETO' ? 'BOLETO' : 'CARTAO'}_${outcomes[situacao ?? ''] ?? 'AGUARDANDO_CONFIRMACAO'}`;

export const isWaiting = ({ cod }: MemberPayment) => /AGUARDANDO/.test(cod ?? '');

/** An order as the answer to its payment would have told it. */
export const paymentOf = ({ pedidoId, meio_pagamento, situacao }: PaymentOrder): MemberPayment => {
  const paymentType = meio_pagamento as Method;
  return { paymentType, cod: outcomeCode(paymentType, situacao), pedido_id: pedidoId };
};

async function asAnswered(order: PaymentOrder, paymentType: Method): Promise<Answer<MemberPayment>> {
  const slip =
    paymentType === 'BOLETO' ? await paymentService.fetchPaymentDetails({ path: { id: order.id } }) : null;
  const data = {
    paymentType,
    cod: outcomeCode(paymentType, order.situacao),
    pedido_id: order.pedidoId,
    boleto: slip?.kind === 'accepted' ? slip.data.pagamento?.boleto : null,
  };
  return { kind: 'accepted', status: 200, data };
}

/** Payments to the member API. Whether one was made, the orders tell: there is one that was not there before. */
export const memberPayments = payOnce<{ orders: string[]; method: Method }, MemberPayment>({
  kind: 'member',
  judge: (answer, { method }) => {
    const cod = answer.kind === 'noAnswer' ? undefined : answer.data?.cod;
    const accepted = ['PAGO', 'EM_ABERTO'].map((situacao) => outcomeCode(method, situacao));
    if (answer.kind === 'accepted' && accepted.includes(cod ?? '')) return 'paid';
    return /^COD_PAGAMENTO_(CARTAO|BOLETO)_NEGADO$/.test(cod ?? '') ? 'refused' : undefined;
  },
  find: async ({ orders, method }) => {
    const answer = await paymentService.fetchPaymentsDone();
    if (answer.kind !== 'accepted' || !Array.isArray(answer.data)) return;
    const order = answer.data.find(({ id }) => !orders.includes(String(id)));
    return order ? asAnswered(order, method) : 'notPaid';
  },
});

/** The first of the addresses; visitors have none. */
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
  const itens = charges.map(({ id, nome, valor }) => ({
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

export const totalOf = (charges: Charge[]) => inCents(charges.reduce((sum, { valor }) => sum + valor, 0));

/** The orders as they stand before a payment. */
const ordersBefore = question('ordersBefore', paymentService.fetchPaymentsDone);

/** Pays charges with the member API. */
export function usePayCharges() {
  const before = useAnswer(ordersBefore, {}, { gcTime: 0, staleTime: Number.POSITIVE_INFINITY });
  return async (choice: PaymentChoice, charges: Charge[]) => {
    const read = before.isStale ? await before.refetch({ cancelRefetch: false }) : before;
    const facts = read.isSuccess
      ? { orders: read.data.map(({ id }) => String(id)), method: choice.method }
      : undefined;
    const payer = (await RealmHelper.getMainUserLogged())?.user ?? {};
    const outcome = await memberPayments.pay(facts, async () => {
      const answer = await paymentService.doPayCourses({ body: paymentRequest(choice, charges, payer) });
      if (answer.kind !== 'accepted') return answer;
      const payment = { ...answer.data, paymentType: choice.method };
      await bankPages.keep(payment);
      return { ...answer, data: payment };
    });
    // A refused payment may have left an order too.
    refresh(ordersBefore, paymentService.fetchPaymentsDone);
    return outcome;
  };
}
