import { lastPaymentOf } from '#/screens/Courses/subscriptions/history';
import { isConfirmed } from '#/screens/Courses/subscriptions/situations';
import { paymentOf } from '#/screens/Paying/memberPayments';
import { useBankApproval } from '#/screens/Paying/useBankApproval';
import { waitsForMoney } from '#/screens/Payments/orderLabels';
import type { SubscriptionItem } from '#/services/onlineSubscriptions';
import { paymentService } from '#/services/payments';
import { useAnswer } from '#/services/query';

/** The order whose bank slip is still to be paid, if the subscription has one. */
export function useSlip(subscription: SubscriptionItem | undefined) {
  const { FormaPagamento, IdPedido: id } = lastPaymentOf(subscription ?? {});
  // A slip for several fees stays open when one of them is cancelled.
  const isOver = !subscription || isConfirmed(subscription) || subscription.situacao === 'removido';
  const { data, error } = useAnswer(
    paymentService.fetchPaymentDetails,
    { path: { id } },
    { enabled: !!id && FormaPagamento === 'BOLETO' && !isOver },
  );
  return !error && data?.pagamento?.boleto?.url && waitsForMoney(data) ? data : undefined;
}

/** `useBankApproval` for a subscription that is paid with a debit card. */
export function useDebit(subscription: SubscriptionItem | undefined) {
  const { FormaPagamento, IdPedido: id } = lastPaymentOf(subscription ?? {});
  const isDebit = !!id && FormaPagamento === 'DEBITO';
  const { data } = useAnswer(paymentService.fetchPaymentsDone, {}, { enabled: isDebit });
  const order = data?.find((one) => String(one.id) === String(id));
  return useBankApproval(order && paymentOf(order));
}
