import { showDialog } from '#/components/dialogs';
import { endSession } from '#/services/endSession';
import { global } from '#/utils/global';
import { showOnly } from '#/utils/navigation';
import { type FreeRoute, routesName } from '#/utils/routesName';

/** Ends the session and shows the welcome screen alone, or another. A person who is still logged in afterwards is told. */
export async function leaveAccount(name: FreeRoute = routesName.welcome) {
  global.setVisibleGlobalLoading?.(true);
  const ended = await endSession();
  global.setVisibleGlobalLoading?.(false);
  if (ended) return showOnly(name);
  await showDialog({
    title: 'Não foi possível sair',
    messageDescription:
      'Seus dados ainda estão neste aparelho. Feche o aplicativo, abra de novo e tente sair mais uma vez.',
  });
}
