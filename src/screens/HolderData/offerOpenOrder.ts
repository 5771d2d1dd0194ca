import { type NavigationProp, StackActions } from '@react-navigation/native';
import { showDialog } from '#/components/dialogs';
import type { OpenOrder } from '#/utils/orderStatus';
import { routesName } from '#/utils/routesName';

/** The requests that hold contacts too, and where they are filled in. */
const flows: Record<string, { screen: string; question: string }> = {
  EDICAO: {
    screen: 'EditOrInclude',
    question: 'Voce ja tem um pedido de edicao em andamento, deseja continuar o preenchimento?',
  },
  RENOVACAO: {
    screen: routesName.renewCredentialNavigator.navigatorName,
    question: 'Você já tem um pedido de renovação em andamento, deseja continuar o preenchimento?',
  },
};

/**
 * Somebody who changes contacts while a request is being filled in may want to go on with that. Gives whether
 * the person did.
 */
export async function offerOpenOrder(
  order: OpenOrder | undefined,
  navigation: Pick<NavigationProp<ReactNavigation.RootParamList>, 'dispatch'>,
) {
  const flow = flows[order?.tipoPedido ?? ''];
  if (!flow || !['novo', 'em_revisao'].includes(order?.situacao ?? '')) return false;
  const choice = await showDialog({
    title: 'Atenção',
    messageDescription: flow.question,
    actionButtonText: 'SIM',
    closeButton: 'NÃO',
  });
  if (choice !== 'action') return false;
  navigation.dispatch(StackActions.popTo(routesName.drawerNavigation, { screen: flow.screen }));
  return true;
}
