import { eventsOf } from '#/screens/Tickets/ownEvents';
import { readPage } from '#/screens/Tickets/readOrders';
import { question } from '#/services/query';
import { TicketService } from '#/services/ticketOffice';
import { isSame } from '#/services/ticketRecords';

/** What was bought with `path.order`, each session with its own day and hour. */
export const boughtOrder = question('boughtOrder', async (request) => {
  const details = await TicketService.getOrderDetails(request);
  if (details.kind !== 'accepted') return details;
  const { eventoSessao: events = [] } = details.data;
  if (events.every(({ dataEvento }) => typeof dataEvento === 'string')) return details;
  // Where they tell the event's first and last day, the list of purchases knows the session.
  const page = await readPage({ query: { pagina: 0 }, signal: request.signal });
  const orders = page.kind === 'accepted' ? page.data.dados : [];
  const order = orders.find(({ codigoPedido }) => isSame(codigoPedido, request.path?.order as string));
  const sessions = order?.itensPedido ?? [];
  const own = eventsOf(sessions, events);
  const eventoSessao = events.map((event) => ({
    ...event,
    dataEvento: sessions[own.indexOf(event)]?.dataHora ?? event.dataEvento,
  }));
  return { ...details, data: { eventoSessao } };
});
