import { dismissDialogs, showDialog } from '#/contexts/dialogs';
import type { TicketPayment } from '#/screens/TicketOrder/orderStanding';
import { TicketService } from '#/services/ticketOffice';
import { openScreen } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { StringUtils } from '#/utils/StringUtils';

/** Opens the summary of an order that was paid without an answer reaching the app. */
export function openSummary(payment: TicketPayment) {
  dismissDialogs();
  openScreen(routesName.ticketsNavigator, {
    screen: 'summaryTicketPayment',
    params: payment,
    initial: false,
  });
}

/** Tells somebody who is choosing tickets which ones they have already bought. Returns whether they go on choosing. */
export async function goesOnChoosing(payment: TicketPayment) {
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
