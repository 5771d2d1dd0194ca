import type { NamesOf } from '#/contexts/useParams';
import { nestedStack } from '#/navigation/nestedStack';
import AllPayments from '#/screens/Payments/AllPayments';
import DebitPaymentAuth from '#/screens/Payments/DebitPaymentAuth';
import NextPayments from '#/screens/Payments/NextPayments';
import PaymentChoice from '#/screens/Payments/PaymentChoice';
import PaymentConfirmation from '#/screens/Payments/PaymentConfirmation';
import PaymentDetails from '#/screens/Payments/PaymentDetails';
import PaymentFinalization from '#/screens/Payments/PaymentFinalization';
import PaymentList from '#/screens/Payments/PaymentList';
import PaymentMethods from '#/screens/Payments/PaymentMethods';
import type { paymentStack } from '#/screens/Payments/paymentStack';
import { routesName as names } from '#/utils/routesName';

/** What the family has to pay, and paying it. */
export default nestedStack<NamesOf<typeof paymentStack>>([
  [names.paymentNavigator.paymentList, PaymentList],
  [names.paymentNavigator.nextPayment, NextPayments],
  [names.paymentNavigator.paymentConfirmation, PaymentConfirmation],
  [names.paymentNavigator.paymentChoice, PaymentChoice],
  [names.paymentNavigator.debitPaymentAuth, DebitPaymentAuth],
  [names.paymentNavigator.paymentFinalization, PaymentFinalization],
  [names.paymentNavigator.allPayments, AllPayments],
  [names.paymentNavigator.paymentDetails, PaymentDetails],
  [names.paymentNavigator.paymentMethods, PaymentMethods],
]);
