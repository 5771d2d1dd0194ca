import { lastPaymentOf } from '#/screens/Courses/subscriptions/history';
import { isConfirmed } from '#/screens/Courses/subscriptions/situations';
import { paymentOf } from '#/screens/Paying/memberPayments';
import { useBankWay } from '#/screens/Paying/useBankWay';
import { isOpen } from '#/screens/Payments/orderLabels';
import type { SubscriptionItem } from '#/services/onlineSubscriptions';
import { paymentService } from '#/services/payments';
import { useAnswer } from '#/services/query';

/** The order of a subscription whose bank slip still waits for its money. */
export function useSlip(subscription: SubscriptionItem | undefined) {
  const { FormaPagamento, IdPedido: id } = lastPaymentOf(subscription ?? {});
  // A slip for several fees stays open when one of them is cancelled.
  const isOver = !subscription || isConfirmed(subscription) || subscription.situacao === 'removido';
  const { data, error } = useAnswer(
    paymentService.fetchPaymentDetails,
    { path: { id } },
    { enabled: !!id && FormaPagamento === 'BOLETO' && !isOver },
  );
  return !error && data?.pagamento?.boleto?.url && isOpen(data) ? data : undefined;
}

/** What a subscription's payment with a debit card still waits for. */
export function useDebit(subscription: SubscriptionItem | undefined) {
  const { FormaPagamento, IdPedido: id } = lastPaymentOf(subscription ?? {});
  const isDebit = !!id && FormaPagamento === 'DEBITO';
  const { data } = useAnswer(paymentService.fetchPaymentsDone, {}, { enabled: isDebit });
  const order = data?.find((one) => String(one.id) === String(id));
  return useBankWay(order && paymentOf(order));
}
