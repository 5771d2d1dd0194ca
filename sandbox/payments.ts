/*
 * Wires the payment addresses of the member API to the modules that do the work, and passes on
 * what other back ends need. A fee is listed as owed as long as paymentOf finds no live order for
 * it, so a rejected or cancelled order brings it back.
 */
import { openRoute, Reply, type Route, route } from './frame.ts';
import { reais } from './money.ts';
import { asMaturity, dueTime, familyCharges, paymentOf, totalOf } from './payments/charges.ts';
import { paymentMethods } from './payments/methods.ts';
import {
  asDetails,
  asListed,
  chargesOf,
  lookAt,
  myPayments,
  numberOf,
  orderByToken,
} from './payments/orders.ts';
import { pay } from './payments/pay.ts';
import { savedCards } from './payments/savedCards.ts';
import { pdfOf } from './pdf.ts';
import { writtenDay } from './text.ts';
import { ownerKey } from './whoIs.ts';

export { bank } from './payments/bank.ts';
export { addCharge, cancelCharge, paymentOf } from './payments/charges.ts';
export { seedPayments } from './payments/seeds.ts';

/** What families owe and have paid, on the member API. */
export const payments: Route[] = [
  route('GET', 'api/pagamentos/cursos', (call) =>
    familyCharges(call)
      .filter(({ id }) => !paymentOf(call.state, id))
      .map((charge) => asMaturity(call, charge)),
  ),
  route('POST', 'api/pagamentos/pagar', pay),
  route('GET', 'api/pagamentos/pedidos', (call) => myPayments(call).map((order) => asListed(call, order))),
  route('GET', 'api/pagamentos/pedidos/{id}', (call) => {
    // Both forms go through lookAt, so reading the short one also moves a waiting debit payment
    // along.
    const order = lookAt(call);
    return call.query.get('resumo') === 'true' ? asListed(call, order) : asDetails(call, order);
  }),
  openRoute('GET', 'api/pagamentos/boletos/{token}.pdf', (call) => {
    // The route is open, so the payer is taken from the order that the token names, not from a
    // login.
    const order = orderByToken(call);
    const charges = chargesOf(call.state, order);
    const payer = call.state.people.find((person) => ownerKey(person) === order.payer)!;
    // The earliest due day counts for the whole slip. These are ISO texts, so sorting them as
    // texts puts 2026-03-12 before 2026-04-02.
    const dueOn = charges.map(dueTime).sort()[0]!;
    const slip = {
      title: 'BOLETO BANCÁRIO',
      code: `TOLV-BOLETO-${numberOf(order)}`,
      lines: [
        payer.nome,
        `Pedido ${numberOf(order)}`,
        `Vencimento: ${writtenDay(dueOn)}`,
        `Valor: ${reais(totalOf(charges))}`,
      ],
    };
    return new Reply(200, pdfOf([slip]), 'application/pdf');
  }),
  ...paymentMethods,
  ...savedCards,
];
