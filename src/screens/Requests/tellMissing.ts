import { showDialog } from '#/components/dialogs';
import { type Flow, messageOf } from '#/screens/Requests/flows';
import { escapeHtml } from '#/utils/markup';

const OK = 'Ok, entendi';

/** Something on the page is not filled in; where, stands there. */
export async function tellUnfinished(flow: Flow, code: string) {
  const { titulo, messageDescription } = await messageOf(flow, code);
  await showDialog({
    title: titulo || 'Atenção',
    messageDescription: messageDescription || 'Por favor preencha todos os campos obrigatórios',
    actionButtonText: OK,
  });
}

/** Names the documents that are still to be attached. Gives whether none is. */
export async function hasAll(flow: Flow, missing: string[]) {
  if (!missing.length) return true;
  const { titulo, botao } = await messageOf(flow, 'ANEXOS_OBRIGATORIOS_NAO_PREENCHIDOS');
  const names = missing.map((name) => `<li>${escapeHtml(name)}</li>`).join('');
  await showDialog({
    title: 'Atenção',
    messageTitle: titulo === 'Atenção' ? undefined : titulo,
    messageDescription: `Para prosseguir é necessário submeter os seguintes anexos solicitados:<br><ul>${names}</ul>`,
    actionButtonText: botao || OK,
  });
  return false;
}
