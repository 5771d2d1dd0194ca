import type { PurchasedSession, PurchasedTicket, TicketPurchase } from '#/services/ticketRecords';

/** One ticket of an order, with its session. */
export type TicketOfOrder = { ticket: PurchasedTicket; session: PurchasedSession };

export const ticketsOf = ({ itensPedido }: TicketPurchase): TicketOfOrder[] =>
  itensPedido.flatMap((session) => session.ingressos.map((ticket) => ({ ticket, session })));
