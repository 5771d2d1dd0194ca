import { showDialog } from '#/contexts/dialogs';
import { wayOf } from '#/screens/Requests/wayOf';
import { openScreen } from '#/utils/navigation';
import type { RequestSummary } from '#/utils/orderStatus';

/** These kinds of requests hold contacts too. */
const questions: Record<string, string> = {
  EDICAO: 'Voce ja tem um pedido de edicao em andamento, deseja continuar o preenchimento?',
  RENOVACAO: 'Você já tem um pedido de renovação em andamento, deseja continuar o preenchimento?',
};

/**
 * For somebody who wants to change contacts, but has a request that is not finished: asks whether to go on with that one.
 * Returns whether they do.
 */
export async function offerRequest(order: RequestSummary | undefined) {
  const way = wayOf(order);
  const question = questions[order?.tipoPedido ?? ''];
  if (!question || way.next !== 'fill' || order?.situacao === 'expirado') return false;
  const choice = await showDialog({
    title: 'Atenção',
    messageDescription: question,
    actionButtonText: 'SIM',
    closeButton: 'NÃO',
  });
  if (choice !== 'action') return false;
  openScreen(way.flow.navigator);
  return true;
}
