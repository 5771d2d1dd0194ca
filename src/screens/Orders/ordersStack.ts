import { stackOf } from '#/contexts/useParams';
import type { Code } from '#/services/ticketRecords';

/** The screens behind "Meus pedidos". */
export const ordersStack = stackOf<{
  /** Opens on the tickets in place of the bookings. */
  myOrders: { showMyTickets?: boolean };
  help: undefined;
  /** An order whose Pix code can be paid until then. */
  waitingPix: { order: Code; endsAt: number };
}>();
