import { showDialog } from '#/components/dialogs';
import type { Words } from '#/components/payment/uses';
import { displayForm, fill } from '#/store/displayForm';
import { heldText } from '#/store/texts';

const textOf = async ([file, cod]: Words) => displayForm((await heldText(file, cod)) ?? { cod });

/** Shows a text of the organisation, to be read. `values` stand in its places: `{ $NUMERO_PEDIDO: 7001 }`. */
export async function showWords(words: Words, values: Record<string, string | number> = {}) {
  const { title = '', messageDescription = '' } = await textOf(words);
  await showDialog({ title, messageDescription: fill(messageDescription, values) });
}

/** Asks what a text of the organisation asks, with lines of its own below. Buttons have different names in its files. */
export async function askInWords(words: Words, lines: string[] = []): Promise<boolean> {
  const text = await textOf(words);
  const { title = '', messageDescription = '' } = text;
  const answer = await showDialog({
    title,
    messageDescription: [messageDescription, ...lines].join('\n'),
    actionButtonText: String(text.botao1 ?? text.textoBotao1 ?? text.textoBotao ?? 'Continuar'),
    closeButton: String(text.botao2 ?? text.textoBotao2 ?? 'Cancelar'),
  });
  return answer === 'action';
}
