/*
 * Checks for a newer state, makes one last save through `changeOnce`, and, if that gave no answer
 * of its own, reads the latest request to decide what the caller gets.
 */
import { changeOnce } from '#/contexts/changeOnce';
import { changeRequest } from '#/screens/Requests/changeRequest';
import { unlessClosed } from '#/screens/Requests/presentRequest';
import { changedElsewhere, readNewer } from '#/screens/Requests/saveRequest';
import { isSent } from '#/screens/Requests/wayOf';
import { type Answer, readAs } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import type { CredentialRequest } from '#/services/requestRecords';

/** Sends a request for analysis. */
export async function sendRequest(order: CredentialRequest, ip: string): Promise<Answer> {
  const newer = await readNewer();
  // An accepted read means that the request changed elsewhere; any other answer is returned as it
  // came. Either way nothing is sent.
  if (newer) return newer.kind === 'accepted' ? changedElsewhere : newer;
  const body = changeRequest(order, { ip, canal: 'APP', passo: 'TERMO_CIENCIA', finalizar: true });
  const outcome = await changeOnce({
    kind: `send request ${order.id}`,
    wish: order.id,
    send: () => credentialRequest.saveOrder({ path: { id: order.id }, query: { rascunho: false }, body }),
    look: () => readAs(credentialRequest.latest(), (now) => !!now && now.id === order.id && isSent(now)),
  });
  if ('answer' in outcome) return outcome.answer;
  // When it takes long to find out that it was sent, it may be decided already.
  const now = await credentialRequest.latest();
  // The state is compared in lower case, so `EM_ANALISE` still counts as undecided. A failed read
  // or one without data is returned unchanged.
  const isDecided = now.kind === 'accepted' && now.data && now.data.situacao?.toLowerCase() !== 'em_analise';
  return isDecided ? unlessClosed({ kind: 'refused', status: 409 }) : now;
}
