import { getBlobCod } from '#/screens/Requests/analysisText';
import { flowOf, messageOf } from '#/screens/Requests/flows';
import { showRequestText } from '#/screens/Requests/showRequestText';
import { getText } from '#/store/texts';
import type { DialogContent } from '#/utils/dialogContent';
import { orderStatus, type RequestSummary } from '#/utils/orderStatus';

/** Tells the person how their request stands. Returns whether they want to go on. */
export async function tellState(order: RequestSummary | undefined, more?: Partial<DialogContent>) {
  const { text, next } = orderStatus(order?.situacao);
  if (!order || !text) return true;
  const flow = flowOf(order);
  const code = `${flow.codes}_${text}`;
  // For a renewal the text names the days on which the answer may come.
  const message =
    text === 'EM_ANALISE' && flow.kind === 'RENOVACAO'
      ? getText(flow.messages, await getBlobCod(`${code}_TERCA_QUINTA`, `${code}_SEXTA_SEGUNDA`))
      : messageOf(flow, text);
  const found = await message;
  const words = next === 'fill' ? { botao2: 'Continuar', ...found } : found;
  return (await showRequestText(words, order, more)) === 'action';
}
