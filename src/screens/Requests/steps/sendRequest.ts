import { changeOnce } from '#/contexts/changeOnce';
import { isSent } from '#/screens/Requests/openOrder';
import { type Saved, savedElsewhere } from '#/screens/Requests/order';
import { readAs } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import type { CredentialRequest } from '#/services/requestRecords';

/** Sends a request for analysis. By the time that it is found to have been sent, it may be decided. */
export async function sendRequest({ pedido, ...order }: CredentialRequest, ip: string): Promise<Saved> {
  const objection = await savedElsewhere();
  if (objection) return { answer: objection };
  const passo = 'TERMO_CIENCIA';
  const body = { ...order, pedido: { ...pedido, ip, canal: 'APP', passo, finalizar: true } };
  const outcome = await changeOnce({
    kind: `send request ${order.id}`,
    wish: order.id,
    send: () => credentialRequest.saveOrder({ path: { id: order.id }, query: { rascunho: false }, body }),
    look: () =>
      readAs(credentialRequest.openOrder(), (open) => !!open && open.id === order.id && isSent(open)),
  });
  if ('answer' in outcome) return { answer: outcome.answer };
  const open = await credentialRequest.openOrder();
  const found = (open.kind === 'accepted' && open.data) || undefined;
  const isDecided = !!found && found.situacao?.toLowerCase() !== 'em_analise';
  return { answer: open, closed: isDecided ? found : undefined };
}
