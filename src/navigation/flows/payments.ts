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

/** What the family has to pay, and paying it. */
export default nestedStack<typeof paymentStack>({
  paymentList: PaymentList,
  nextPayment: NextPayments,
  paymentConfirmation: PaymentConfirmation,
  paymentChoice: PaymentChoice,
  debitPaymentAuth: DebitPaymentAuth,
  paymentFinalization: PaymentFinalization,
  allPayments: AllPayments,
  paymentDetails: PaymentDetails,
  paymentMethods: PaymentMethods,
});
