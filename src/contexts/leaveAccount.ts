import { showDialog } from '#/contexts/dialogs';
import { endSession } from '#/services/endSession';
import { covered } from '#/utils/covered';
import { showOnly } from '#/utils/navigation';
import { type FreeRoute, routesName } from '#/utils/routesName';

/** Ends the session and shows the welcome screen alone, or another. A person who is still logged in afterwards is told. */
export async function leaveAccount(name: FreeRoute = routesName.welcome) {
  if (await covered(endSession())) return showOnly(name);
  await showDialog({
    title: 'Não foi possível sair',
    messageDescription:
      'Seus dados ainda estão neste aparelho. Feche o aplicativo, abra de novo e tente sair mais uma vez.',
  });
}
