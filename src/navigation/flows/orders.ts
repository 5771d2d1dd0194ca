import type { NamesOf } from '#/contexts/useParams';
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
import { routesName as names } from '#/utils/routesName';

/** "Meus pedidos": what the family has booked and bought. */
export default nestedStack<NamesOf<typeof ordersStack>>([
  [names.ordersNavigator.myOrders, MyOrders],
  [names.activityInscriptionNavigator.myInscriptionDetail, SubscriptionDetail],
  [names.ticketsNavigator.periodFilterScreen, OrderPeriod],
  [names.ticketsNavigator.help, Help],
  [names.ticketsNavigator.purchasedetails, PurchaseDetails],
  [names.ticketsNavigator.downloadtickets, DownloadTickets],
  [names.ticketsNavigator.returntickets, ReturnTickets],
  [names.ticketsNavigator.ticketGuide, TicketGuide],
  [names.ticketsNavigator.qrcodeTickets, QrcodeTicketsScreen],
  [names.ticketsNavigator.waitingPix, OrderPix],
  [names.ticketsNavigator.summaryTicketPayment, Summary],
]);
