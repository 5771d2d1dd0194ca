import { showDialog } from '#/contexts/dialogs';
import { escapeHtml } from '#/store/markup';
import { getText } from '#/store/texts';

type File = 'odonto' | 'odontoScheduling';

/** A question of the programme, about somebody (`who`). Its buttons have words whatever its record lacks. */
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
