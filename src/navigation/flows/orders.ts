import { nestedStack } from '#/navigation/nestedStack';
import { soon } from '#/navigation/route';
import MyOrders from '#/screens/Orders/MyOrders';
import OrderPix from '#/screens/TicketPayment/OrderPix';
import { routesName as names } from '#/utils/routesName';

/** "Meus pedidos": what the family has booked and bought. */
export default nestedStack([
  [names.ordersNavigator.myOrders, MyOrders],
  [names.ticketsNavigator.help, soon],
  [names.ticketsNavigator.waitingPix, OrderPix],
]);
