import { showDialog } from '#/contexts/dialogs';
import { flowOf } from '#/screens/Requests/flows';
import { tellState } from '#/screens/Requests/tellState';
import { showOnly } from '#/utils/navigation';
import { type OpenOrder, orderName } from '#/utils/orderStatus';

/** Says what has become of a request that was sent, and shows where it stands. */
export async function leaveClosed(order: OpenOrder) {
  if (order.situacao?.toLowerCase() === 'aceito') {
    await showDialog({
      title: 'Pedido aprovado',
      messageDescription: `O seu ${orderName(order).toLowerCase()} já foi aprovado.\n\nProtocolo: ${order.id}`,
    });
  } else await tellState(order);
  showOnly(flowOf(order).shown.name);
}
