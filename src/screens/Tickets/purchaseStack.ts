import { stackOf } from '#/contexts/useParams';
import type { TicketPayment } from '#/screens/TicketOrder/orderStanding';
import type { Code } from '#/services/ticketRecords';

/** What can be done with a purchase; all of these screens speak of the same one. */
export type PurchaseScreens = {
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
};

/** These screens stand among those of "Meus pedidos". */
export const purchaseStack = stackOf<PurchaseScreens>();
