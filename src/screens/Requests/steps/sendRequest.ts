import { isSent } from '#/screens/Requests/openOrder';
import type { Saved } from '#/screens/Requests/order';
import { credentialRequest } from '#/services/credentialRequest';
import type { CredentialRequest } from '#/services/requestRecords';

/**
 * Sends a request for analysis. Without a yes, the request itself tells whether it was sent: an earlier attempt may
 * have got through, and then another one is refused. By then it may be decided, too.
 */
export async function sendRequest({ pedido, ...order }: CredentialRequest, ip: string): Promise<Saved> {
  const passo = 'TERMO_CIENCIA';
  const body = { ...order, pedido: { ...pedido, ip, canal: 'APP', passo, finalizar: true } };
  const answer = await credentialRequest.saveOrder({
    path: { id: order.id },
    query: { rascunho: false },
    body,
  });
  if (answer.kind === 'accepted') return { answer };
  const open = await credentialRequest.openOrder();
  const found = open.kind === 'accepted' && open.data ? open.data : {};
  if (found.id !== order.id || !isSent(found)) return { answer };
  return found.situacao?.toLowerCase() === 'em_analise' ? { answer: open } : { answer, closed: found };
}
