import { stackOf } from '#/contexts/useParams';
import type { MemberPayment } from '#/screens/Paying/memberPayments';
import type { PaymentOrder, PendingCourse } from '#/services/payments';

type Screens = {
  paymentList: undefined;
  nextPayment: undefined;
  /** The fees that were ticked, as they were shown. */
  paymentConfirmation: { fees: PendingCourse[] };
  paymentChoice: { fees: PendingCourse[] };
  debitPaymentAuth: { payment: MemberPayment };
  paymentFinalization: { payment: MemberPayment };
  allPayments: undefined;
  paymentDetails: { issue: Pick<PaymentOrder, 'id' | 'pedidoId' | 'data'> };
  paymentMethods: undefined;
};

/** The screens behind "Pagamentos". */
export const paymentStack = stackOf<Screens>();

/** Opens a screen with only the menu below it, so that "back" never leads to a form that has been paid. */
export function useOverMenu() {
  const navigation = paymentStack.useNavigation();
  return <Name extends keyof Screens>(name: Name, params?: Screens[Name]) =>
    navigation.reset({ index: 1, routes: [{ name: 'paymentList' }, { name, params }] });
}
