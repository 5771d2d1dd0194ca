import { showDialog } from '#/contexts/dialogs';
import { fill, type Text } from '#/store/displayForm';
import type { DialogContent } from '#/utils/dialogContent';
import { orderValues, type RequestSummary } from '#/utils/orderStatus';

/** These texts also name their values without the "$". */
const withSigns = (text: string) =>
  ['PROTOCOLO', 'PARECER', 'DATA_ENVIO'].reduce(
    (filled, name) => (filled.includes(`$${name}`) ? filled : filled.replace(name, `$$${name}`)),
    text,
  );

/** What a text says of a request. `values` stand in it too, or in the place of the request's own. */
export const inRequest = (text: Text, order: RequestSummary | undefined, values = {}) =>
  fill(withSigns(text.messageDescription ?? ''), { ...orderValues(order), ...values }, true);

/** What stands in a question that names no buttons. */
export const yesOrNo = { botao1: 'Não', botao2: 'Sim' };

/** A text about a request as a dialog. Its second button acts, its first one leaves things as they are. */
export const showRequestText = (text: Text, order?: RequestSummary, more: Partial<DialogContent> = {}) =>
  showDialog({
    title: text.titulo ?? '',
    messageDescription: inRequest(text, order),
    actionButtonText: text.botao || String(text.botao2 ?? ''),
    closeButton: String(text.botao1 ?? '') || undefined,
    ...more,
  });
