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

/** Tickets for events, from the offer to the payment. */
export default nestedStack<typeof ticketsStack>({
  tickets: Events,
  GenericFilterUnits: EventUnits,
  periodFilterScreen: EventPeriod,
  eventFilter: EventFilter,
  eventSessions: EventSessions,
  sessionQueue: SessionQueue,
  chooseTickets: ChooseTickets,
  chooseTicketsMap: ChooseSeats,
  ticketValue: TicketPrices,
  selectedTickets: Cart,
  ticketPayment: TicketPayment,
  ticketPaymentForm: TicketPaymentForm,
  waitingPix: WaitingPix,
  summaryTicketPayment: Summary,
});
