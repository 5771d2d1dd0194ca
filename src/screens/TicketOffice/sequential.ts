import { changeOrder, ticketsFor } from '#/screens/TicketOffice/changeOrder';
import { tellWhyNot } from '#/screens/TicketOffice/tellWhyNot';
import { refreshTicketOrder } from '#/screens/TicketOrder/ticketOrder';
import { TicketService } from '#/services/ticketOffice';
import { type Code, isSame, type OrderTicket } from '#/services/ticketRecords';

export const countOf = (tickets: OrderTicket[], category: Code) =>
  tickets.filter(({ codigoCategoria }) => isSame(codigoCategoria, category)).length;

/** One ticket more of a category, or one less, in an order that holds `held` for the session. Tells what speaks against it. */
export async function changeCount(session: Code, category: Code, held: OrderTicket[], step: 1 | -1) {
  const before = countOf(held, category);
  const send = step > 0 ? TicketService.doAddSequentialTickets : TicketService.doRemoveSequentialTickets;
  const refusal = await changeOrder({
    of: `count ${session} ${category}`,
    to: before + step,
    isMade: (order) => (countOf(ticketsFor(order, session), category) - before) * step > 0,
    send: () => send({ path: { session }, body: { codigoCategoria: category, quantidadeDevolucao: 1 } }),
  });
  if (!refusal) return refreshTicketOrder();
  // The screen is free again while it is read.
  tellWhyNot(refusal, `COD_BILHETERIA_ERRO_SEQUENCIAL_${step > 0 ? 'ADICIONAR' : 'DEVOLVER'}_ASSENTO`);
}
