import { against, changeOnce } from '#/contexts/changeOnce';
import { changeRequest } from '#/screens/Requests/changeRequest';
import { dependentsOf } from '#/screens/Requests/people/person';
import { readBack, unlessClosed } from '#/screens/Requests/presentRequest';
import { saveRequest } from '#/screens/Requests/saveRequest';
import { type Answer, readAs } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import type { CredentialRequest, Dependent } from '#/services/requestRecords';

/**
 * Takes somebody out of the request, and saves that at once. Gives why it was not done; a list that could not be read
 * afterwards says so itself.
 */
export async function removeDependent(
  order: CredentialRequest,
  { id, credencial }: Dependent,
): Promise<Answer | undefined> {
  // Somebody without a credential is just left out. A member stays listed as one who is to leave the family.
  if (!credencial) {
    const dependentes = order.pedido.dependentes.filter((one) => one.id !== id);
    const changed = changeRequest(order, { passo: 'DEPENDENTE', dependentes });
    const { answer, order: saved, isUnread } = await saveRequest(changed, true);
    return saved || isUnread ? undefined : answer;
  }
  const outcome = await changeOnce({
    kind: `remove from request ${id}`,
    wish: id,
    send: () => credentialRequest.removeDependent({ path: { credencial } }),
    look: () => readAs(readBack(order.id), (now) => !dependentsOf(now).some((one) => one.id === id)),
  });
  const refusal = against(outcome);
  if (refusal) return unlessClosed(refusal);
  await readBack(order.id);
}
