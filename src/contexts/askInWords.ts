import { showDialog } from '#/contexts/dialogs';
import { displayForm, fill } from '#/store/displayForm';
import type { TextRecord } from '#/store/records';
import type { FileName } from '#/store/remoteFiles';
import { builtInText, heldText } from '#/store/texts';

/** A text by its code, and the file that holds it. */
export type Words = [file: FileName, cod: string];

const textOf = async ([file, cod]: Words) => displayForm((await heldText(file, cod)) ?? { cod });

/** The words of the text's button with one of these ids. */
const buttonOf = (text: TextRecord | undefined, ids: string[]) =>
  text?.botoes?.find(({ id }) => ids.includes(id ?? ''))?.texto;

/** Shows one of the organisation's texts. `values` replace its placeholders: `{ $NUMERO_PEDIDO: 7001 }`. */
export async function showWords(words: Words, values: Record<string, string | number> = {}) {
  const text = await textOf(words);
  const { title = '', messageDescription = '' } = text;
  await showDialog({
    title,
    messageDescription: fill(messageDescription, values),
    actionButtonText: buttonOf(text, ['okEntendi']),
  });
}

/** The words for yes and for no. The organisation's files name them in different ways, or not at all. */
const answersIn = (text: TextRecord | undefined) => [
  text?.botao1 || text?.textoBotao1 || text?.textoBotao || buttonOf(text, ['continuar', 'sairFila', 'sim']),
  text?.botao2 || text?.textoBotao2 || buttonOf(text, ['cancelar', 'continuarFila', 'nao']),
];

type Options = {
  /** More lines, below the text. */
  lines?: string[];
  /** Replace the text's placeholders. */
  values?: Record<string, string | number>;
};

/** Asks a question in the organisation's words. */
export async function askInWords(words: Words, { lines = [], values = {} }: Options = {}): Promise<boolean> {
  const text = await textOf(words);
  const { title = '', messageDescription = '' } = text;
  const own = answersIn(text);
  // On a bad line a browser waits long for the built-in texts.
  const builtIn = own.every(Boolean) ? [] : answersIn(await builtInText(...words));
  const answer = await showDialog({
    title,
    messageDescription: [fill(messageDescription, values), ...lines].join('\n'),
    actionButtonText: String(own[0] || builtIn[0] || 'Sim'),
    closeButton: String(own[1] || builtIn[1] || 'Não'),
  });
  return answer === 'action';
}
