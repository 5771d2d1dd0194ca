/*
 * Joins unpaid ticket orders and open payments into one list, each entry with a text to show and a
 * function that settles it in the shared state. The prefixes keep ids apart when both kinds have
 * the same number.
 */
import type { Call } from './frame.ts';
import { reais } from './money.ts';
import { totalOf as totalOfCharges } from './payments/charges.ts';
import { chargesOf } from './payments/orders.ts';
import { buy, totalOf, unpaidOrders } from './ticketOffice/orders.ts';
import { ownerKey } from './whoIs.ts';

const names = { BOLETO: 'boleto', CREDITO: 'cartão de crédito', DEBITO: 'cartão de débito' };

/** What waits for somebody's money or a bank's word. The sandbox's page shows it, and pays it. */
export function unpaid({ state, now }: Pick<Call, 'state' | 'now'>) {
  const nameOf = (owner: string) => state.people.find((person) => ownerKey(person) === owner)?.nome;
  return [
    ...unpaidOrders({ state, now }).map((order) => ({
      id: `bilheteria-${order.code}`,
      what: `${nameOf(order.owner)}: ingressos por ${order.pix ? 'Pix' : 'cartão'}, ${reais(totalOf({ state }, order))}`,
      // The purchase gets the time at which the list was made, not that of the call.
      pay: () => void buy(order, now.getTime()),
    })),
    ...state.payments.orders
      .filter(({ situacao }) => situacao === 'EM_ABERTO')
      .map((order) => ({
        id: `pagamentos-${order.id}`,
        what: `${nameOf(order.payer)}: ${names[order.meio]}, ${reais(totalOfCharges(chargesOf(state, order)))}`,
        // The filter above then leaves this order out of the next list.
        pay: () => {
          order.situacao = 'PAGO';
        },
      })),
  ];
}
