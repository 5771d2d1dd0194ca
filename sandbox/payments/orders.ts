/*
 * Makes payment orders, finds them again for their payer or by token, and shapes them for the list
 * and detail answers. The orders stay in `state.payments.orders`, newest first, and hold only the
 * numbers of their charges, so names and values are looked up in `state.payments.charges` for each
 * answer. Reading can change an order: `lookAt` counts down a debit order's remaining reads and
 * may settle it.
 */
import { type Call, Refusal } from '../frame.ts';
import type { State } from '../state.ts';
import { unitName } from '../units.ts';
import { ownerKey, personOf } from '../whoIs.ts';
import { dueTime, ownerOfCharge, totalOf } from './charges.ts';
import type { Charge, PaymentOrder } from './records.ts';

/** The number that people see. The other one, `id`, is for requests. */
export const numberOf = ({ id }: PaymentOrder) => 500_000 + id;

/**
 * The result follows the order of the state's charges, not of the numbers in the payment order; a
 * number without a charge drops out.
 */
export const chargesOf = ({ payments }: State, order: PaymentOrder) =>
  payments.charges.filter(({ id }) => order.charges.includes(id));

export const myPayments = (call: Call) => {
  const payer = ownerKey(personOf(call));
  return call.state.payments.orders.filter((order) => order.payer === payer);
};

export function makeOrder(
  call: Call,
  charges: Charge[],
  more: Pick<PaymentOrder, 'meio' | 'situacao' | 'bank'>,
): PaymentOrder {
  const { payments } = call.state;
  const order: PaymentOrder = {
    id: payments.nextId++,
    payer: ownerKey(personOf(call)),
    charges: charges.map(({ id }) => id),
    data: call.now.toISOString(),
    origem: 'CRD',
    token: crypto.randomUUID(),
    ...more,
  };
  payments.orders.unshift(order);
  return order;
}

/** The order that was asked for. A debit card's order shows the bank's decision only after it was read a few times. */
export function lookAt(call: Call) {
  // Only the caller's own orders are searched, so somebody else's number gives the same 404 as an
  // unknown one.
  const order = myPayments(call).find(({ id }) => String(id) === call.params.id);
  if (!order) throw new Refusal(404, 'COD_PAGAMENTO_NAO_ENCONTRADO');
  // With `looks` at 3, the reads after the agreement leave 2, then 1, then 0, and the third one
  // already answers PAGO. Reads before the agreement don't count, and a start at 0 keeps the
  // countdown from running, so the order isn't settled here.
  if (order.bank?.agreed && order.bank.looks && !--order.bank.looks) order.situacao = 'PAGO';
  return order;
}

/** The order that belongs to a token: the bank's pages open in a browser without a log-in. */
export function orderByToken({ state, params }: Call) {
  const order = state.payments.orders.find(({ token }) => token === params.token);
  if (!order) throw new Refusal(404, 'COD_PAGAMENTO_NAO_ENCONTRADO');
  return order;
}

export const asListed = ({ state }: Call, order: PaymentOrder) => ({
  id: order.id,
  pedidoId: numberOf(order),
  qtd_itens: order.charges.length,
  valor_total: totalOf(chargesOf(state, order)),
  data: order.data,
  meio_pagamento: order.meio,
  situacao: order.situacao,
  observacao: order.observacao,
});

export const slipAddress = ({ origin }: Call, { token }: PaymentOrder) =>
  `${origin}/membro/api/pagamentos/boletos/${token}.pdf`;

export const asDetails = (call: Call, order: PaymentOrder) => ({
  situacao: order.situacao,
  itens: chargesOf(call.state, order).map((charge) => {
    const nome_aluno = ownerOfCharge(call.state, charge).nome;
    return {
      id: charge.id,
      nome: charge.nome,
      descricao: { tipo: charge.tipo, nome_aluno },
      valor: charge.valor,
      metadados: [
        { tipo: 'CURSO' },
        { nome_aluno },
        { dt_vencimento: dueTime(charge) },
        { uo: charge.uo },
        { uo_nome: unitName(charge.uo) },
      ],
    };
  }),
  pagamento: {
    meio_pagamento: order.meio,
    origem_baixa: order.origem,
    boleto: order.meio === 'BOLETO' ? { url: slipAddress(call, order) } : null,
  },
});
