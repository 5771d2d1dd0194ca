import { showDialog } from '#/contexts/dialogs';
import { flowOf } from '#/screens/Requests/flows';
import { tellState } from '#/screens/Requests/tellState';
import { showOnly } from '#/utils/navigation';
import { orderName, type RequestSummary } from '#/utils/orderStatus';

/** Says what became of a request that can't be filled in any more, and shows it. */
export async function leaveClosed(order: RequestSummary) {
  if (order.situacao?.toLowerCase() === 'aceito') {
    await showDialog({
      title: 'Pedido aprovado',
      messageDescription: `O seu ${orderName(order).toLowerCase()} já foi aprovado.\n\nProtocolo: ${order.id}`,
    });
  } else await tellState(order);
  showOnly(flowOf(order).shown.name);
}
