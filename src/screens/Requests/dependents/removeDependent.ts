import { changeOnce } from '#/contexts/changeOnce';
import { closedRequest, readRequest, type Saved, saveRequest } from '#/screens/Requests/order';
import { dependentsOf } from '#/screens/Requests/people/kinship';
import { readAs } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import type { CredentialRequest, Dependent } from '#/services/requestRecords';

/** Takes somebody out of the request, at once: nobody comes back because the app was closed. */
export async function removeDependent(
  order: CredentialRequest,
  { id, credencial }: Dependent,
): Promise<Saved> {
  // Whoever has no record yet leaves no trace.
  if (!credencial) {
    const dependentes = order.pedido.dependentes.filter((one) => one.id !== id);
    return saveRequest({ ...order, pedido: { ...order.pedido, dependentes } }, true);
  }
  const outcome = await changeOnce({
    kind: `remove from request ${id}`,
    wish: id,
    send: () => credentialRequest.removeDependent({ path: { credencial } }),
    look: () => readAs(readRequest(order.id), (now) => !dependentsOf(now).some((one) => one.id === id)),
  });
  if (outcome.step === 'refused') return { answer: outcome.answer, closed: await closedRequest() };
  return { answer: outcome.step === 'unknown' ? outcome.answer : await readRequest(order.id) };
}
