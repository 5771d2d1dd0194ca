import { against, changeOnce } from '#/contexts/changeOnce';
import { credentialRequest } from '#/services/credentialRequest';
import type { OpenOrder } from '#/utils/orderStatus';

/** Deletes a request that was not sent. Gives what speaks against it. */
export const deleteRequest = async (id: OpenOrder['id']) =>
  against(
    await changeOnce({
      kind: `delete request ${id}`,
      wish: id,
      send: () => credentialRequest.deleteOrder({ path: { id } }),
      look: async () => {
        const open = await credentialRequest.openOrder();
        return open.kind === 'accepted' ? { ...open, data: !open.data || open.data.id !== id } : open;
      },
    }),
  );
