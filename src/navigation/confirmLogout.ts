import { showDialog } from '#/contexts/dialogs';
import { leaveAccount } from '#/contexts/leaveAccount';
import { getBlobScreens } from '#/store/texts';

/** Asks whether to leave the account; yes ends the session and leads to the welcome screen. */
export async function confirmLogout() {
  const text = await getBlobScreens('TELA_CONFIRMACAO_SAIR');
  const choice = await showDialog({
    title: text.titulo || 'Sair',
    messageDescription: String(text.texto1 ?? '') || text.messageDescription || 'Deseja realmente sair?',
    actionButtonText: 'Sim',
    closeButton: 'Não',
  });
  if (choice === 'action') await leaveAccount();
}
