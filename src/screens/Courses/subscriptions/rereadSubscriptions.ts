import { classList } from '#/screens/Courses/classes';
import { subscriptionList } from '#/screens/Courses/subscriptions/subscriptions';
import { paymentService } from '#/services/payments';
import { reread } from '#/services/query';

/** Called when a subscription was made, paid or cancelled: reads again all that shows it. */
export const rereadSubscriptions = () =>
  reread(classList, subscriptionList, paymentService.fetchPendingPaymentCourses);
