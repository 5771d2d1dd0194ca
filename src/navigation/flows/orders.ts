import { nestedStack } from '#/navigation/nestedStack';
import SubscriptionDetail from '#/screens/Courses/subscriptions/SubscriptionDetail';
import MyOrders from '#/screens/Orders/MyOrders';
import OrderPeriod from '#/screens/Orders/OrderPeriod';
import type { ordersStack } from '#/screens/Orders/ordersStack';
import OrderPix from '#/screens/TicketPayment/OrderPix';
import Summary from '#/screens/TicketPayment/Summary';
import DownloadTickets from '#/screens/Tickets/DownloadTickets';
import Help from '#/screens/Tickets/Help';
import PurchaseDetails from '#/screens/Tickets/PurchaseDetails';
import QrcodeTicketsScreen from '#/screens/Tickets/QrcodeTicketsScreen';
import ReturnTickets from '#/screens/Tickets/ReturnTickets';
import TicketGuide from '#/screens/Tickets/TicketGuide';

/** "Meus pedidos": what the family has booked and bought. */
export default nestedStack<typeof ordersStack>({
  myOrders: MyOrders,
  myInscriptionDetail: SubscriptionDetail,
  periodFilterScreen: OrderPeriod,
  help: Help,
  PurchaseDetailsScreen: PurchaseDetails,
  DownloadTicketsScreen: DownloadTickets,
  ReturnOfTicketsScreen: ReturnTickets,
  ticketGuide: TicketGuide,
  QrcodeTicketsScreen: QrcodeTicketsScreen,
  waitingPix: OrderPix,
  summaryTicketPayment: Summary,
});
