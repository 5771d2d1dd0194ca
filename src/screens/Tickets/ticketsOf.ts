import type { PurchasedSession, PurchasedTicket, TicketPurchase } from '#/services/ticketRecords';

/** One ticket of an order, with its session. */
export type TicketOfOrder = { ticket: PurchasedTicket; session: PurchasedSession };

/** Neither valid nor waiting for its payment. */
export const isReturned = ({ status }: PurchasedTicket) =>
  !!status && status !== 'VENDIDO' && status !== 'MARCADO';

/** At the door nobody has to look for the others behind a returned one. */
export const returnedLast = <T extends TicketOfOrder>(tickets: T[]) =>
  [...tickets].sort((one, other) => Number(isReturned(one.ticket)) - Number(isReturned(other.ticket)));

export const ticketsOf = ({ itensPedido }: TicketPurchase): TicketOfOrder[] =>
  itensPedido.flatMap((session) => session.ingressos.map((ticket) => ({ ticket, session })));
