import { showDialog } from '#/contexts/dialogs';
import type { Text } from '#/store/displayForm';
import { getBlobMessage } from '#/store/texts';

export function showText(text: Text, button = 'OK, Entendi') {
  const { title = 'Erro', messageDescription = 'Ocorreu um erro ao solicitar sua requisição' } = text;
  return showDialog({ title, messageDescription, actionButtonText: button });
}

/** Explains, by the text of a code, why something can't be chosen. `instead` is the code for one without a text. */
export const tellMore = async (cod: string, button?: string, instead?: string) =>
  showText(await getBlobMessage(cod, instead ? await getBlobMessage(instead) : { cod }), button);
