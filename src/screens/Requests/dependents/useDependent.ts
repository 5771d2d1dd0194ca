import { StackActions } from '@react-navigation/native';
import { useFilling } from '#/screens/Requests/filling';
import { type RequestScreen, requestStack } from '#/screens/Requests/requestStack';

/** The dependent whom the screen is about; nobody yet when somebody new is included. */
export function useDependent() {
  const { order } = useFilling();
  const { id } = requestStack.useParams('dependentsPersonalData');
  const navigation = requestStack.useNavigation();
  return {
    id,
    dependent: order.pedido.dependentes.find((one) => id && one.id === id),
    goOn: (screen: RequestScreen, whom: number) =>
      navigation.dispatch(StackActions.push(screen, { id: whom })),
    /** Somebody who was new is known from now on. */
    remember: (whom: number) => navigation.setParams({ id: whom } as never),
    toList: () => navigation.dispatch(StackActions.popTo('dependents')),
  };
}
