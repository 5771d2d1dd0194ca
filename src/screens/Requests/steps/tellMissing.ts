import { showDialog } from '#/contexts/dialogs';
import { type Flow, messageOf } from '#/screens/Requests/flows';
import { showRequestText } from '#/screens/Requests/showRequestText';
import { escapeHtml } from '#/store/markup';
import { formatDateSendApi, storedDay } from '#/utils/dateUtils';

type Form = { valid: boolean; check: () => boolean };

/** Whether the form is filled in. If not, the fields say what is wrong, and for some flows a dialog too. */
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

/** Whether a birth date is not in the future. If it is, a dialog says so. */
export async function isBorn(flow: Flow, birthdate: string) {
  if (storedDay(birthdate) <= formatDateSendApi(new Date())) return true;
  await showRequestText(await messageOf(flow, 'DATA_NASCIMENTO_MAIOR_DATA_ATUAL'));
  return false;
}

/** Whether no document is missing. If some are, a dialog names them. */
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
