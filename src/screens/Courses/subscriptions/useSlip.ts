import { slipOrderOf } from '#/screens/Courses/subscriptions/history';
import type { SubscriptionItem } from '#/services/onlineSubscriptions';
import { paymentService } from '#/services/payments';
import { useAnswer } from '#/services/query';

/** The order of a subscription whose bank slip can be shown once more. */
export function useSlip(subscription: SubscriptionItem | undefined) {
  const id = subscription && slipOrderOf(subscription);
  const { data } = useAnswer(paymentService.fetchPaymentDetails, { path: { id } }, { enabled: !!id });
  return data?.pagamento?.boleto?.url ? data : undefined;
}
