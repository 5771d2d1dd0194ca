/*
 * Finds the order behind a subscription's last payment among the payments done and hands it to
 * `useBankWay`, whose answer it returns.
 */
import { useBankWay } from '#/components/payment/useBankWay';
import { paymentOf } from '#/contexts/memberPayments';
import { lastPaymentOf } from '#/screens/Courses/subscriptions/history';
import type { SubscriptionItem } from '#/services/onlineSubscriptions';
import { paymentService } from '#/services/payments';
import { useAnswer } from '#/services/query';

/** What a subscription's payment with a debit card still waits for. */
export function useDebit(subscription: SubscriptionItem | undefined) {
  const { FormaPagamento, IdPedido: id } = lastPaymentOf(subscription ?? {});
  const isDebit = !!id && FormaPagamento === 'DEBITO';
  const { data } = useAnswer(paymentService.fetchPaymentsDone, {}, { enabled: isDebit });
  // Both ids are turned into strings, so 12 matches '12'. Without a debit payment `useBankWay`
  // gets undefined, whatever `data` holds.
  const order = isDebit ? data?.find((one) => String(one.id) === String(id)) : undefined;
  return useBankWay(order && paymentOf(order));
}
