import type { TicketPayment } from '#/contexts/ticketPayments';
import { stackOf } from '#/contexts/useParams';
import type { NarrowedTab } from '#/screens/Orders/queries';
import type { SubscriptionItem } from '#/services/onlineSubscriptions';
import type { Code } from '#/services/ticketRecords';

/** The screens behind "Meus pedidos". */
export const ordersStack = stackOf<{
  /** Opens on the tickets or the courses in place of the bookings. */
  myOrders: { showMyTickets?: boolean; showMyCourses?: boolean } | undefined;
  myInscriptionDetail: Pick<SubscriptionItem, 'id' | 'turmaId'>;
  periodFilterScreen: { of: NarrowedTab };
  /** What can be done with a purchase; the screens behind it speak of the same one. */
  help: { order: Code };
  PurchaseDetailsScreen: { order: Code };
  DownloadTicketsScreen: { order: Code };
  ReturnOfTicketsScreen: { order: Code };
  /** The code of the text that is to be read. */
  ticketGuide: { cod: string };
  QrcodeTicketsScreen: { order: Code };
  /** An order whose Pix code can be paid until then. */
  waitingPix: { order: Code; endsAt: number };
  summaryTicketPayment: TicketPayment;
}>();
