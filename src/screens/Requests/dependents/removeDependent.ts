import { changeDependent } from '#/screens/Requests/dependents/dependents';
import { readRequest, saveRequest } from '#/screens/Requests/order';
import { type Answer, mayBeDone } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import type { CredentialRequest, Dependent } from '#/services/requestRecords';

/** Takes somebody out of the request, at once: nobody comes back because the app was closed. */
export async function removeDependent(
  order: CredentialRequest,
  { id, credencial }: Dependent,
): Promise<Answer> {
  if (!credencial) return (await saveRequest(changeDependent(order, id, { excluir: true }), true)).answer;
  const answer = await credentialRequest.removeDependent({ path: { credencial } });
  if (answer.kind === 'refused' && !mayBeDone(answer)) return answer;
  const read = await readRequest(order.id);
  if (read.kind !== 'accepted') return read;
  const isThere = read.data.pedido.dependentes.some((one) => one.id === id && !one.excluir);
  return isThere && answer.kind !== 'accepted' ? answer : read;
}
