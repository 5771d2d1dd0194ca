import type { Answer } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import type { OpenOrder } from '#/utils/orderStatus';

/** Without a yes, what is open now tells whether the request is gone. */
export async function deleteRequest(id: OpenOrder['id']): Promise<Answer> {
  const answer = await credentialRequest.deleteOrder({ path: { id } });
  if (answer.kind === 'accepted') return answer;
  const open = await credentialRequest.openOrder();
  const isGone = open.kind === 'accepted' && (!open.data || open.data.id !== id);
  return isGone ? open : answer;
}
