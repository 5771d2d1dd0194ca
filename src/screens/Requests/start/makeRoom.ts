/*
 * Asks what to do with an open request that stands in the way of another flow. `order` is the
 * request in the way and `flow` the one the person wanted, so the dialog takes words from both.
 * Continuing opens the old request's navigator; the other ways out end in a deletion or on the
 * screen of the wanted flow.
 */
import { showDialog } from '#/contexts/dialogs';
import { deleteRequest } from '#/screens/Requests/deleteRequest';
import { type Flow, flowOf } from '#/screens/Requests/flows';
import { refreshRequest } from '#/screens/Requests/presentRequest';
import { showOnly } from '#/utils/navigation';
import type { RequestSummary } from '#/utils/orderStatus';

/** Only one request can be open. The person goes on with the one of another kind, or deletes it if it was never sent. */
export async function makeRoom(flow: Flow, order: RequestSummary) {
  const { called, navigator } = flowOf(order);
  const { aim, act } = flow.called;
  // Letter case doesn't count, and a missing `situacao` is treated as sent, so deletion isn't
  // offered.
  const isUnsent = order.situacao?.toLowerCase() === 'novo';
  const state = isUnsent
    ? `Você começou ${called.begun} e ainda não enviou.`
    : `Você enviou ${called.begun}, e falta corrigir.`;
  const orDelete = isUnsent ? ', ou exclua o que já preencheu' : '';
  const choice = await showDialog({
    title: isUnsent ? 'Pedido não enviado' : 'Pedido para corrigir',
    messageDescription: `${state} Enquanto esse pedido estiver aberto, não dá para ${aim}: continue ${called.rest}${orDelete}.\n\nProtocolo: ${order.id}`,
    actionButtonText: `Continuar ${called.rest}`,
    closeButton: isUnsent ? `Excluir e ${act}` : 'Agora não',
  });
  if (choice === 'action') return showOnly(navigator);
  // 'close' means deletion only for an unsent request; otherwise that button reads 'Agora não'. If
  // `deleteRequest` gives a falsy result, control falls through to the flow's own screen.
  if (choice === 'close' && isUnsent && (await deleteRequest(order.id))) return refreshRequest();
  showOnly(flow.shown.name);
}
