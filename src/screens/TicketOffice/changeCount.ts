import { changeOrder } from '#/screens/TicketOffice/changeOrder';
import { tellWhyNot } from '#/screens/TicketOffice/tellWhyNot';
import { rereadChangedOrder, ticketsFor } from '#/screens/TicketOrder/ticketOrder';
import { TicketService } from '#/services/ticketOffice';
import { type Code, isSame, type OrderTicket } from '#/services/ticketRecords';

export const countOf = (tickets: OrderTicket[], category: Code) =>
  tickets.filter(({ codigoCategoria }) => isSame(codigoCategoria, category)).length;

/** Adds a ticket of a category, or gives one back. `held` are the order's tickets for the session. Says why if it fails. */
export async function changeCount(session: Code, category: Code, held: OrderTicket[], step: 1 | -1) {
  const before = countOf(held, category);
  const send = step > 0 ? TicketService.doAddSequentialTickets : TicketService.doRemoveSequentialTickets;
  const refusal = await changeOrder({
    of: `count ${session} ${category}`,
    to: before + step,
    isMade: (order) => (countOf(ticketsFor(order, session), category) - before) * step > 0,
    send: () => send({ path: { session }, body: { codigoCategoria: category, quantidadeDevolucao: 1 } }),
  });
  if (!refusal) return rereadChangedOrder();
  // Not awaited: the screen is free while the person reads.
  tellWhyNot(refusal, `COD_BILHETERIA_ERRO_SEQUENCIAL_${step > 0 ? 'ADICIONAR' : 'DEVOLVER'}_ASSENTO`);
}
