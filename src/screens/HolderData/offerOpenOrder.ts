import { showDialog } from '#/contexts/dialogs';
import { wayOf } from '#/screens/Requests/wayOf';
import { openScreen } from '#/utils/navigation';
import type { OpenOrder } from '#/utils/orderStatus';

/** The requests that hold contacts too. */
const questions: Record<string, string> = {
  EDICAO: 'Voce ja tem um pedido de edicao em andamento, deseja continuar o preenchimento?',
  RENOVACAO: 'Você já tem um pedido de renovação em andamento, deseja continuar o preenchimento?',
};

/**
 * Somebody who changes contacts while a request is being filled in may want to go on with that. Gives whether
 * the person did.
 */
export async function offerOpenOrder(order: OpenOrder | undefined) {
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
