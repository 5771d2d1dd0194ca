import type { Call } from '../frame.ts';
import type { State } from '../state.ts';
import { localDay } from '../time.ts';
import { unitName } from '../units.ts';
import { familyOf, ownerKey, personOf } from '../whoIs.ts';
import type { Charge, PaymentOrder } from './records.ts';

/** Adds something that a person has to pay, and gives its number. `paymentOf` tells whether it was paid. */
export function addCharge({ payments }: State, charge: Omit<Charge, 'id'>) {
  const id = payments.nextId++;
  payments.charges.push({ ...charge, id });
  return id;
}

const isOver = ({ situacao }: PaymentOrder) => situacao === 'REJEITADO' || situacao === 'CANCELADO';

/** The order that pays a charge: "PAGO" once the money is there, nothing before somebody has begun to pay. */
export const paymentOf = ({ payments }: State, charge: number) =>
  payments.orders.find((order) => order.charges.includes(charge) && !isOver(order));

/** Cancels a charge. Money that was paid for it alone is given back. */
export function cancelCharge(state: State, id: number) {
  state.payments.charges.find((charge) => charge.id === id)!.isCancelled = true;
  const order = paymentOf(state, id);
  if (order?.charges.length === 1) order.situacao = order.situacao === 'PAGO' ? 'ESTORNADO' : 'CANCELADO';
}

/** Everything that the person's family has to pay, or had to; a visitor's own. Also what was cancelled. */
export function allCharges(call: Call) {
  const person = personOf(call);
  const owners = [person, ...familyOf(call.state, person)].map(ownerKey);
  return call.state.payments.charges.filter(({ owner }) => owners.includes(owner));
}

export const familyCharges = (call: Call) => allCharges(call).filter(({ isCancelled }) => !isCancelled);

/** The code that says why a charge can't be paid here. */
export const hindranceOf = ({ now }: Call, { dueOn, alerta }: Charge) =>
  dueOn < localDay(now.getTime()) ? 'COD_PAGAMENTO_VENCIDO' : alerta;

export const ownerOfCharge = ({ people }: State, { owner }: Charge) =>
  people.find((person) => ownerKey(person) === owner)!;

/** This server writes days as times, with the sign of UTC. */
export const dueTime = ({ dueOn }: Charge) => `${dueOn}T00:00:00.000Z`;

export const totalOf = (charges: Charge[]) =>
  Math.round(charges.reduce((sum, { valor }) => sum + valor, 0) * 100) / 100;

/** A charge as the list of what is owed shows it. */
export const asMaturity = (call: Call, charge: Charge) => ({
  id: charge.id,
  nome: charge.nome,
  uo: charge.uo,
  uo_nome: unitName(charge.uo),
  valor: charge.valor,
  dt_vencimento: dueTime(charge),
  alerta: charge.alerta ?? null,
  situacao: hindranceOf(call, charge) === 'COD_PAGAMENTO_VENCIDO' ? 'VENCIDO' : 'EM_ABERTO',
  meios_pagamento: charge.meios,
  credencial: ownerOfCharge(call.state, charge).credencial,
});
