import type { PurchasedTicket, TicketPurchase } from '#/services/ticketRecords';

/** One ticket of an order, with the time of its session. */
export type TicketOfOrder = { ticket: PurchasedTicket; dataHora: string };

export const ticketsOf = ({ itensPedido }: TicketPurchase): TicketOfOrder[] =>
  itensPedido.flatMap(({ dataHora, ingressos }) => ingressos.map((ticket) => ({ ticket, dataHora })));
