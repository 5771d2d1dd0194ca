import { dismissDialogs, showDialog } from '#/contexts/dialogs';
import type { TicketPayment } from '#/screens/TicketOrder/ticketPayments';
import { TicketService } from '#/services/ticketOffice';
import { openScreen } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { StringUtils } from '#/utils/StringUtils';

/** Leads to the summary of an order that was paid while nobody listened. */
export function openSummary(payment: TicketPayment) {
  // What was asked meanwhile is over too.
  dismissDialogs();
  openScreen(routesName.ticketsNavigator, {
    screen: 'summaryTicketPayment',
    params: payment,
    initial: false,
  });
}

/** For whoever chooses more tickets: says which ones are bought already. Gives whether they go on with their choice. */
export async function goesOnBeside(payment: TicketPayment) {
  const { codigoPedido: order } = payment.order;
  const details = await TicketService.getOrderDetails({ path: { order } });
  const events = details.kind === 'accepted' ? (details.data.eventoSessao ?? []) : [];
  const names = events.map(({ nome }) => `\n${StringUtils.capitalizeAllWords(nome)}`);
  const choice = await showDialog({
    title: 'Você já comprou ingressos',
    messageDescription: `O pedido nº ${order} está pago.\n${names.join('')}`,
    actionButtonText: 'Continuar a compra',
    closeButton: 'Ver os ingressos',
  });
  if (choice === 'close') openSummary(payment);
  return choice === 'action';
}
