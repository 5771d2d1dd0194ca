import { StackActions } from '@react-navigation/native';
import { useFilling } from '#/screens/Requests/filling';
import { useFlow } from '#/screens/Requests/flows';
import { requestStack } from '#/screens/Requests/requestStack';

/** The dependent whom the screen is about; nobody yet when somebody new is included. */
export function useDependent() {
  const { steps, places } = useFlow();
  const { order } = useFilling();
  const { id } = requestStack.useParams('dependent');
  const navigation = requestStack.useNavigation();
  const list = steps.find(([step]) => step === 'DEPENDENTE')![1];
  return {
    id,
    dependent: order.pedido.dependentes.find((one) => id && one.id === id),
    goOn: (place: keyof typeof places, whom: number) =>
      navigation.dispatch(StackActions.push(places[place], { id: whom })),
    /** Somebody who was new is known from now on. */
    remember: (whom: number) => navigation.setParams({ id: whom } as never),
    toList: () => navigation.dispatch(StackActions.popTo(list)),
  };
}
