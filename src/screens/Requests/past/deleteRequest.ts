import { against, changeOnce } from '#/contexts/changeOnce';
import { tellNotSaved } from '#/screens/Requests/tellNotSaved';
import { readAs } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import type { OpenOrder } from '#/utils/orderStatus';

/** Deletes a request that was not sent. Gives whether it is gone, and tells if not. */
export async function deleteRequest(id: OpenOrder['id']) {
  const refusal = against(
    await changeOnce({
      kind: `delete request ${id}`,
      wish: id,
      send: () => credentialRequest.deleteOrder({ path: { id } }),
      look: () => readAs(credentialRequest.openOrder(), (open) => !open || open.id !== id),
    }),
  );
  if (refusal) await tellNotSaved(refusal, 'Não foi possível excluir o pedido. Tente novamente.');
  return !refusal;
}
