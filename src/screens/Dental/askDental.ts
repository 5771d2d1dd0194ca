import { showDialog } from '#/contexts/dialogs';
import { escapeHtml } from '#/store/markup';
import type { TextRecord } from '#/store/records';
import { getText } from '#/store/texts';

type File = 'odonto' | 'odontoScheduling';

const mainButton = (text?: TextRecord) => text?.botoes?.find(({ padrao }) => padrao)?.texto;

/** Asks a question whose text has this code; `who` is the person that it is about. Returns whether the answer is yes. */
export async function askDental(cod: string, { file = 'odonto' as File, who = '', more = '' } = {}) {
  const text = await getText(file, cod);
  const word = (id: string, usual: string) => text.botoes?.find((button) => button.id === id)?.texto ?? usual;
  const choice = await showDialog({
    title: text.titulo ?? 'Atenção',
    messageDescription: `${who && `<b>${escapeHtml(who)}</b>\n\n`}${text.messageDescription ?? ''}${more}`,
    actionButtonText: word('sim', mainButton(text) ?? 'Sim'),
    closeButton: word('nao', 'Não'),
  });
  return choice === 'action';
}

/** `words`: the text whose button closes it. */
export const warn = (messageDescription: string, title = 'Atenção', words?: TextRecord) =>
  showDialog({ title, messageDescription, actionButtonText: mainButton(words) });
