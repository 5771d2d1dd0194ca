import { showDialog } from '#/contexts/dialogs';
import { escapeHtml } from '#/store/markup';
import { getText } from '#/store/texts';

type File = 'odonto' | 'odontoScheduling';

/** Asks a question whose text has this code; `who` is the person that it is about. Returns whether the answer is yes. */
export async function askDental(cod: string, { file = 'odonto' as File, who = '', more = '' } = {}) {
  const text = await getText(file, cod);
  const word = (id: string, usual: string) => text.botoes?.find((button) => button.id === id)?.texto ?? usual;
  const choice = await showDialog({
    title: text.titulo ?? 'Atenção',
    messageDescription: `${who && `<b>${escapeHtml(who)}</b>\n\n`}${text.messageDescription ?? ''}${more}`,
    actionButtonText: word('sim', 'Sim'),
    closeButton: word('nao', 'Não'),
  });
  return choice === 'action';
}

export const warn = (messageDescription: string, title = 'Atenção') =>
  showDialog({ title, messageDescription });
