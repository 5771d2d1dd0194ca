import { StackActions } from '@react-navigation/native';
import type { TicketPayment } from '#/contexts/ticketPayments';
import { stackOf } from '#/contexts/useParams';
import type { Code } from '#/services/ticketRecords';

/** The screens of a purchase of tickets. */
export const ticketsStack = stackOf<{
  tickets: undefined;
  selectedTickets: undefined;
  ticketPaymentForm: { paymentType: 'PIX' | 'CREDITO'; session?: Code };
  waitingPix: { session?: Code };
  summaryTicketPayment: TicketPayment & { session?: Code };
}>();

/** The summary takes the place of what was paid in: back never leads to a paid order. */
export const toSummary = (payment: TicketPayment, session?: Code) =>
  StackActions.replace('summaryTicketPayment', { ...payment, session });
