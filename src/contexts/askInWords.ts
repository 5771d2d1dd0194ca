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

const yes = ['continuar', 'sairFila', 'sim'];
const no = ['cancelar', 'continuarFila', 'nao'];

type Options = {
  /** More lines, below the text. */
  lines?: string[];
  /** Replace the text's placeholders. */
  values?: Record<string, string | number>;
};

/** Asks a question in the organisation's words. Its files name the two buttons in different ways, or not at all. */
export async function askInWords(words: Words, { lines = [], values = {} }: Options = {}): Promise<boolean> {
  const text = await textOf(words);
  const { title = '', messageDescription = '' } = text;
  const builtIn = await builtInText(...words);
  const named = (fields: string[], ids: string[]) =>
    [text, builtIn]
      .flatMap((record) => [...fields.map((field) => record?.[field]), buttonOf(record, ids)])
      .find(Boolean);
  const answer = await showDialog({
    title,
    messageDescription: [fill(messageDescription, values), ...lines].join('\n'),
    actionButtonText: String(named(['botao1', 'textoBotao1', 'textoBotao'], yes) ?? 'Sim'),
    closeButton: String(named(['botao2', 'textoBotao2'], no) ?? 'Não'),
  });
  return answer === 'action';
}
