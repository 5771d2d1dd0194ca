import { nestedStack } from '#/navigation/nestedStack';
import { soon } from '#/navigation/route';
import TicketPaymentForm from '#/screens/TicketPayment/TicketPaymentForm';
import WaitingPix from '#/screens/TicketPayment/WaitingPix';
import { routesName as names } from '#/utils/routesName';

/** Tickets for events, from the offer to the payment. */
export default nestedStack([
  [names.ticketsNavigator.tickets, soon],
  [names.ticketsNavigator.selectedTickets, soon],
  [names.ticketsNavigator.ticketPaymentForm, TicketPaymentForm],
  [names.ticketsNavigator.waitingPix, WaitingPix],
  [names.ticketsNavigator.summaryTicketPayment, soon],
]);
