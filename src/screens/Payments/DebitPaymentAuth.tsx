import { BankPage } from '#/components/payment/BankPage';
import { subscriptionList } from '#/screens/Courses/subscriptions/subscriptions';
import { paymentStack, useOverMenu } from '#/screens/Payments/paymentStack';
import { refresh } from '#/services/query';

export default function DebitPaymentAuth() {
  const showOverMenu = useOverMenu();
  const { payment } = paymentStack.useParams('debitPaymentAuth');
  return (
    <BankPage
      payment={payment}
      onDone={(settled) => {
        // The bank's word confirms a subscription too.
        refresh(subscriptionList);
        showOverMenu('paymentFinalization', { payment: settled });
      }}
    />
  );
}
