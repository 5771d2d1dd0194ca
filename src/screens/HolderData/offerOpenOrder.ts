import { CommonActions, type NavigationProp } from '@react-navigation/native';
import { showDialog } from '#/components/dialogs';
import type { OpenOrder } from '#/utils/orderStatus';
import { routesName } from '#/utils/routesName';

/** Somebody who changes contacts while a request is being filled in may want to go on with that. */
export async function offerOpenOrder(
  order: OpenOrder | undefined,
  navigation: Pick<NavigationProp<ReactNavigation.RootParamList>, 'dispatch'>,
) {
  const isBeingFilled = ['novo', 'em_revisao'].includes(order?.situacao ?? '');
  if (!isBeingFilled) return;
  const go = (name: string) => navigation.dispatch(CommonActions.navigate(name));
  if (order?.tipoPedido === 'RENOVACAO') return go(routesName.renewCredentialNavigator.navigatorName);
  if (order?.tipoPedido !== 'EDICAO') return;
  if (order.situacao === 'novo') {
    const choice = await showDialog({
      title: 'Atenção',
      messageDescription: 'Voce ja tem um pedido de edicao em andamento, deseja continuar o preenchimento?',
      actionButtonText: 'SIM',
      closeButton: 'NÃO',
    });
    if (choice !== 'action') return;
  }
  go('EditOrInclude');
}
