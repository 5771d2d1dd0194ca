import { showDialog } from '#/components/dialogs';
import { endSession } from '#/services/endSession';
import { getBlobScreens } from '#/store/texts';
import { global } from '#/utils/global';
import { routesName } from '#/utils/routesName';

/** Asks whether to leave the account; yes ends the session and leads to the welcome screen. */
export async function confirmLogout() {
  const text = await getBlobScreens('TELA_CONFIRMACAO_SAIR');
  const choice = await showDialog({
    title: text.titulo || 'Sair',
    messageDescription: String(text.texto1 ?? '') || 'Deseja realmente sair?',
    actionButtonText: 'Sim',
    closeButton: 'Não',
  });
  if (choice !== 'action') return;

  global.setVisibleGlobalLoading?.(true);
  const ended = await endSession();
  global.setVisibleGlobalLoading?.(false);
  if (ended) return global.navigation?.reset({ index: 0, routes: [{ name: routesName.welcome }] });
  await showDialog({
    title: 'Não foi possível sair',
    messageDescription:
      'Seus dados ainda estão neste aparelho. Feche o aplicativo, abra de novo e tente sair mais uma vez.',
    actionButtonText: 'Ok, entendi',
  });
}
