import type { Answer } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import type { CredentialRequest } from '#/services/requestRecords';

/**
 * Sends a request for analysis. Without a yes, the request itself tells whether it was sent: an earlier attempt may
 * have got through, and then another one is refused.
 */
export async function sendRequest({ pedido, ...order }: CredentialRequest, ip: string): Promise<Answer> {
  const passo = 'TERMO_CIENCIA';
  const body = { ...order, pedido: { ...pedido, ip, canal: 'APP', passo, finalizar: true } };
  const answer = await credentialRequest.saveOrder({
    path: { id: order.id },
    query: { rascunho: false },
    body,
  });
  if (answer.kind === 'accepted') return answer;
  const open = await credentialRequest.openOrder();
  const isSent =
    open.kind === 'accepted' &&
    open.data &&
    open.data.id === order.id &&
    open.data.situacao?.toLowerCase() === 'em_analise';
  return isSent ? open : answer;
}
