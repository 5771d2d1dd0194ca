import { showDialog } from '#/contexts/dialogs';
import { displayForm, fill } from '#/store/displayForm';
import type { FileName } from '#/store/remoteFiles';
import { heldText } from '#/store/texts';

/** A text by its code, and the file that holds it. */
export type Words = [file: FileName, cod: string];

const textOf = async ([file, cod]: Words) => displayForm((await heldText(file, cod)) ?? { cod });

/** Shows one of the organisation's texts. `values` replace its placeholders: `{ $NUMERO_PEDIDO: 7001 }`. */
export async function showWords(words: Words, values: Record<string, string | number> = {}) {
  const { title = '', messageDescription = '' } = await textOf(words);
  await showDialog({ title, messageDescription: fill(messageDescription, values) });
}

const yes = ['continuar', 'sairFila', 'sim'];
const no = ['cancelar', 'continuarFila', 'nao'];

type Options = {
  /** More lines, below the text. */
  lines?: string[];
  /** Replace the text's placeholders. */
  values?: Record<string, string | number>;
};

/** Asks a question in the organisation's words. Its files name the two buttons in different ways. */
export async function askInWords(words: Words, { lines = [], values = {} }: Options = {}): Promise<boolean> {
  const text = await textOf(words);
  const { title = '', messageDescription = '' } = text;
  const named = (ids: string[]) => text.botoes?.find(({ id }) => ids.includes(id ?? ''))?.texto;
  const answer = await showDialog({
    title,
    messageDescription: [fill(messageDescription, values), ...lines].join('\n'),
    actionButtonText: String(text.botao1 ?? text.textoBotao1 ?? text.textoBotao ?? named(yes) ?? 'Continuar'),
    closeButton: String(text.botao2 ?? text.textoBotao2 ?? named(no) ?? 'Cancelar'),
  });
  return answer === 'action';
}
