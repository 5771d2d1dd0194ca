import { against, changeOnce } from '#/contexts/changeOnce';
import { tellFailure } from '#/screens/Requests/tellFailure';
import { readAs } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import type { RequestSummary } from '#/utils/orderStatus';

/** Deletes a request that was not sent yet. Returns whether it is gone; if not, a dialog says so. */
export async function deleteRequest(id: RequestSummary['id']) {
  const refusal = against(
    await changeOnce({
      kind: `delete request ${id}`,
      wish: id,
      send: () => credentialRequest.deleteOrder({ path: { id } }),
      look: () => readAs(credentialRequest.latest(), (now) => !now || now.id !== id),
    }),
  );
  if (refusal) await tellFailure(refusal, 'Não foi possível excluir o pedido. Tente novamente.');
  return !refusal;
}
