import { showRequestText } from '#/components/showRequestText';
import { showDialog } from '#/contexts/dialogs';
import { type Flow, messageOf } from '#/screens/Requests/flows';
import { storedDay } from '#/screens/Requests/people/person';
import { escapeHtml } from '#/store/markup';
import { formatDateSendApi } from '#/utils/dateUtils';

type Form = { valid: boolean; check: () => boolean };

/** Gives whether a page is filled in, and tells if not; where, stands there. */
export async function isFilled(flow: Flow, form: Form, code: string) {
  if (!form.valid && flow.tellsUnfinished) {
    const { titulo, messageDescription } = await messageOf(flow, code);
    await showDialog({
      title: titulo || 'Atenção',
      messageDescription: messageDescription || 'Por favor preencha todos os campos obrigatórios',
    });
  }
  return form.check();
}

/** Gives whether somebody is born already, and tells if not. */
export async function isBorn(flow: Flow, birthdate: string) {
  if (storedDay(birthdate) <= formatDateSendApi(new Date())) return true;
  await showRequestText(await messageOf(flow, 'DATA_NASCIMENTO_MAIOR_DATA_ATUAL'));
  return false;
}

/** Names the documents that are still to be attached. Gives whether none is. */
export async function hasAll(flow: Flow, missing: string[]) {
  if (!missing.length) return true;
  const { titulo, botao, messageDescription } = await messageOf(flow, 'ANEXOS_OBRIGATORIOS_NAO_PREENCHIDOS');
  const names = missing.map((name) => `<li>${escapeHtml(name)}</li>`).join('');
  await showDialog({
    title: 'Atenção',
    messageTitle: titulo === 'Atenção' ? undefined : titulo,
    messageDescription: `${flow.missingDocuments ?? messageDescription}<br><ul>${names}</ul>`,
    actionButtonText: botao,
  });
  return false;
}
