import { showDialog } from '#/components/dialogs';
import { endSession } from '#/services/endSession';
import { global } from '#/utils/global';

/** Ends the session and shows the named screen alone. A person who is still logged in afterwards is told. */
export async function leaveAccount(name: string) {
  global.setVisibleGlobalLoading?.(true);
  const ended = await endSession();
  global.setVisibleGlobalLoading?.(false);
  if (ended) return global.navigation?.reset({ index: 0, routes: [{ name }] });
  await showDialog({
    title: 'Não foi possível sair',
    messageDescription:
      'Seus dados ainda estão neste aparelho. Feche o aplicativo, abra de novo e tente sair mais uma vez.',
    actionButtonText: 'Ok, entendi',
  });
}
