import { StackActions } from '@react-navigation/native';
import { stackOf } from '#/contexts/useParams';
import type { TicketPayment } from '#/screens/TicketOrder/orderStanding';
import type { Code } from '#/services/ticketRecords';
import { flowInFront, openScreen, showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

export type TicketMethod = 'PIX' | 'CREDITO';

/** The screens of a purchase of tickets. */
export const ticketsStack = stackOf<{
  /** What a link narrows the list to: "idUo=59;60&palavraChave=circo". */
  tickets: { filter?: string } | undefined;
  GenericFilterUnits: undefined;
  periodFilterScreen: undefined;
  eventFilter: undefined;
  eventSessions: { event: { id: Code; unidade: { id: Code }; nome?: string } };
  sessionQueue: undefined;
  chooseTickets: undefined;
  chooseTicketsMap: undefined;
  ticketValue: undefined;
  selectedTickets: undefined;
  ticketPayment: undefined;
  ticketPaymentForm: { paymentType: TicketMethod };
  waitingPix: undefined;
  /** `total` is what was paid. */
  summaryTicketPayment: TicketPayment & { total?: number };
}>();

/** The summary takes the place of what was paid in: back never leads to a paid order. */
export const toSummary = (payment: TicketPayment, total?: number) =>
  StackActions.replace('summaryTicketPayment', { ...payment, total });

/** The tickets in "Meus pedidos", where an order stands whether it is paid or not. */
export const myTickets = { name: routesName.ordersNavigator, params: { showMyTickets: true } } as const;
export const toMyTickets = () => showOnly(myTickets.name, myTickets.params);

/** Leads back to the events, as they were left. Whoever came by a link to one of them has none to go back to. */
export const toEvents = () =>
  flowInFront()?.params.state?.routes[0]?.name === 'tickets'
    ? openScreen(routesName.ticketsNavigator, { screen: 'tickets', pop: true })
    : showOnly(routesName.ticketsNavigator);
