import { StackActions } from '@react-navigation/native';
import { useFilling } from '#/screens/Requests/filling';
import { type RequestScreen, requestStack } from '#/screens/Requests/requestStack';

/** The dependent whom the page is about. There is none while somebody new is typed in. */
export function useDependent() {
  const { order } = useFilling();
  const { id } = requestStack.useParams('dependentsPersonalData');
  const navigation = requestStack.useNavigation();
  return {
    id,
    dependent: order.pedido.dependentes.find((one) => id && one.id === id),
    goOn: (screen: RequestScreen, whom: number) =>
      navigation.dispatch(StackActions.push(screen, { id: whom })),
    /** After somebody new was saved: from now on the page is about them. */
    remember: (whom: number) => navigation.setParams({ id: whom } as never),
    toList: () => navigation.dispatch(StackActions.popTo('dependents')),
  };
}
