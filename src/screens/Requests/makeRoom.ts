import { showDialog } from '#/components/dialogs';
import { refreshRequest } from '#/screens/Requests/order';
import { deleteRequest } from '#/screens/Requests/past/deleteRequest';
import { tellNotSaved } from '#/screens/Requests/tellNotSaved';
import { showOnly } from '#/utils/navigation';
import type { OpenOrder } from '#/utils/orderStatus';
import { routesName } from '#/utils/routesName';

/** One request is open at a time: an unsent change of data is gone on with, or makes room for a renewal. */
export async function makeRoom({ id }: OpenOrder) {
  const choice = await showDialog({
    title: 'Alteração não enviada',
    messageDescription:
      'Você começou uma alteração dos seus dados e ainda não enviou. Enquanto ela estiver aberta, não dá para renovar a credencial.\n\nVocê pode continuar a alteração, ou excluir o que preencheu nela e renovar agora.',
    actionButtonText: 'Continuar a alteração',
    closeButton: 'Excluir e renovar',
  });
  if (choice === 'action') return showOnly(routesName.editNavigator.navigatorName);
  if (choice === 'close') {
    const refusal = await deleteRequest(id);
    if (!refusal) return refreshRequest();
    await tellNotSaved(refusal, 'Não foi possível excluir a alteração. Tente novamente.');
  }
  showOnly(routesName.exhibition);
}
