import type { NamesOf } from '#/contexts/useParams';
import { nestedStack } from '#/navigation/nestedStack';
import Cart from '#/screens/TicketOffice/Cart';
import ChooseTickets from '#/screens/TicketOffice/ChooseTickets';
import EventFilter from '#/screens/TicketOffice/events/EventFilter';
import EventPeriod from '#/screens/TicketOffice/events/EventPeriod';
import EventSessions from '#/screens/TicketOffice/events/EventSessions';
import Events from '#/screens/TicketOffice/events/Events';
import EventUnits from '#/screens/TicketOffice/events/EventUnits';
import SessionQueue from '#/screens/TicketOffice/SessionQueue';
import ChooseSeats from '#/screens/TicketOffice/seats/ChooseSeats';
import TicketPrices from '#/screens/TicketOffice/seats/TicketPrices';
import Summary from '#/screens/TicketPayment/Summary';
import TicketPayment from '#/screens/TicketPayment/TicketPayment';
import TicketPaymentForm from '#/screens/TicketPayment/TicketPaymentForm';
import type { ticketsStack } from '#/screens/TicketPayment/ticketsStack';
import WaitingPix from '#/screens/TicketPayment/WaitingPix';
import { routesName as names } from '#/utils/routesName';

/** Tickets for events, from the offer to the payment. */
export default nestedStack<NamesOf<typeof ticketsStack>>([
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
