/*
 * Shows `BankPage` for the payment in the route's params and, once that reports back, passes the
 * settled payment to `paymentFinalization`.
 */
import { BankPage } from '#/screens/Paying/BankPage';
import { paymentStack, useOverMenu } from '#/screens/Payments/paymentStack';

export default function DebitPaymentAuth() {
  const showOverMenu = useOverMenu();
  const { payment } = paymentStack.useParams('debitPaymentAuth');
  return (
    <BankPage
      payment={payment}
      onDone={(settled) => showOverMenu('paymentFinalization', { payment: settled })}
    />
  );
}
