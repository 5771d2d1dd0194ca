import { showDialog } from '#/components/dialogs';
import { ticketPayments } from '#/contexts/ticketPayments';
import { followOrder } from '#/screens/TicketPayment/orderEnd';

/**
 * Whether the order is paid, here or on another page, or nobody knows that yet. Then it can't be changed, and the
 * person is told so.
 */
export async function isBeingPaid() {
  if (!(await ticketPayments.open())) return false;
  if ((await ticketPayments.settle()).step !== 'unknown') return followOrder();
  await showDialog({
    title: 'Ainda não sabemos se o pagamento foi feito',
    messageDescription: 'O pedido fica como está até sabermos. Espere um minuto e tente de novo.',
  });
  return true;
}
