import { changeOnce } from '#/contexts/changeOnce';
import { changedElsewhere, savedElsewhere, unlessClosed } from '#/screens/Requests/order';
import { changeRequest } from '#/screens/Requests/people/changePeople';
import { isSent } from '#/screens/Requests/wayOf';
import { type Answer, readAs } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import type { CredentialRequest } from '#/services/requestRecords';

/** Sends a request for analysis. */
export async function sendRequest(order: CredentialRequest, ip: string): Promise<Answer> {
  const newer = await savedElsewhere();
  if (newer) return newer.kind === 'accepted' ? changedElsewhere : newer;
  const body = changeRequest(order, { ip, canal: 'APP', passo: 'TERMO_CIENCIA', finalizar: true });
  const outcome = await changeOnce({
    kind: `send request ${order.id}`,
    wish: order.id,
    send: () => credentialRequest.saveOrder({ path: { id: order.id }, query: { rascunho: false }, body }),
    look: () =>
      readAs(credentialRequest.openOrder(), (open) => !!open && open.id === order.id && isSent(open)),
  });
  if ('answer' in outcome) return outcome.answer;
  // By the time that it is found to have been sent, it may be decided.
  const open = await credentialRequest.openOrder();
  const isDecided =
    open.kind === 'accepted' && open.data && open.data.situacao?.toLowerCase() !== 'em_analise';
  return isDecided ? unlessClosed({ kind: 'refused', status: 409 }) : open;
}
