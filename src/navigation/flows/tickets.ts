import { nestedStack } from '#/navigation/nestedStack';
import Cart from '#/screens/TicketOffice/Cart';
import ChooseSeats from '#/screens/TicketOffice/ChooseSeats';
import ChooseTickets from '#/screens/TicketOffice/ChooseTickets';
import EventFilter from '#/screens/TicketOffice/EventFilter';
import EventPeriod from '#/screens/TicketOffice/EventPeriod';
import EventSessions from '#/screens/TicketOffice/EventSessions';
import Events from '#/screens/TicketOffice/Events';
import EventUnits from '#/screens/TicketOffice/EventUnits';
import SessionQueue from '#/screens/TicketOffice/SessionQueue';
import TicketPrices from '#/screens/TicketOffice/TicketPrices';
import Summary from '#/screens/TicketPayment/Summary';
import TicketPayment from '#/screens/TicketPayment/TicketPayment';
import TicketPaymentForm from '#/screens/TicketPayment/TicketPaymentForm';
import WaitingPix from '#/screens/TicketPayment/WaitingPix';
import { routesName as names } from '#/utils/routesName';

/** Tickets for events, from the offer to the payment. */
export default nestedStack([
  [names.ticketsNavigator.tickets, Events],
  [names.ticketsNavigator.GenericFilterUnits, EventUnits],
  [names.ticketsNavigator.periodFilterScreen, EventPeriod],
  [names.ticketsNavigator.eventFilter, EventFilter],
  [names.ticketsNavigator.eventSessions, EventSessions],
  [names.ticketsNavigator.sessionQueue, SessionQueue],
  [names.ticketsNavigator.chooseTickets, ChooseTickets],
  [names.ticketsNavigator.chooseTicketsMap, ChooseSeats],
  [names.ticketsNavigator.ticketValue, TicketPrices],
  [names.ticketsNavigator.selectedTickets, Cart],
  [names.ticketsNavigator.ticketPayment, TicketPayment],
  [names.ticketsNavigator.ticketPaymentForm, TicketPaymentForm],
  [names.ticketsNavigator.waitingPix, WaitingPix],
  [names.ticketsNavigator.summaryTicketPayment, Summary],
]);
