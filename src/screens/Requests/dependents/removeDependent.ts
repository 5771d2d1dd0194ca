import { against, changeOnce } from '#/contexts/changeOnce';
import { readRequest, saveRequest, unlessClosed } from '#/screens/Requests/order';
import { changeRequest } from '#/screens/Requests/people/changePeople';
import { dependentsOf } from '#/screens/Requests/people/kinship';
import { type Answer, readAs } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import type { CredentialRequest, Dependent } from '#/services/requestRecords';

/** Takes somebody out of the request, at once: nobody comes back because the app was closed. */
export async function removeDependent(
  order: CredentialRequest,
  { id, credencial }: Dependent,
): Promise<Answer> {
  // Whoever has no record yet leaves no trace.
  if (!credencial) {
    const dependentes = order.pedido.dependentes.filter((one) => one.id !== id);
    return (await saveRequest(changeRequest(order, { dependentes }), true)).answer;
  }
  const outcome = await changeOnce({
    kind: `remove from request ${id}`,
    wish: id,
    send: () => credentialRequest.removeDependent({ path: { credencial } }),
    look: () => readAs(readRequest(order.id), (now) => !dependentsOf(now).some((one) => one.id === id)),
  });
  const refusal = against(outcome);
  return refusal ? unlessClosed(refusal) : readRequest(order.id);
}
