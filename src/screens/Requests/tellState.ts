import { showRequestText } from '#/components/showRequestText';
import { flowOf, messageOf } from '#/screens/Requests/flows';
import { getBlobCod } from '#/store/analysisText';
import { getText } from '#/store/texts';
import type { DialogContent } from '#/utils/dialogContent';
import { type OpenOrder, orderStatus } from '#/utils/orderStatus';

/** What the state of a request means, in the words of its kind. Gives whether the person goes on. */
export async function tellState(order: OpenOrder | undefined, more?: Partial<DialogContent>) {
  const { text } = orderStatus(order?.situacao);
  if (!order || !text) return true;
  const flow = flowOf(order);
  const code = `${flow.codes}_${text}`;
  // A renewal says when to expect the answer.
  const message =
    text === 'EM_ANALISE' && flow.kind === 'RENOVACAO'
      ? getText(flow.messages, await getBlobCod(`${code}_TERCA_QUINTA`, `${code}_SEXTA_SEGUNDA`))
      : messageOf(flow, text);
  return (await showRequestText(await message, order, more)) === 'action';
}
