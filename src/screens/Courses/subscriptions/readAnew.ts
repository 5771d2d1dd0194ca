import { classList } from '#/screens/Courses/classes';
import { subscriptionList } from '#/screens/Courses/subscriptions/subscriptions';
import { paymentService } from '#/services/payments';
import { reread } from '#/services/query';

/** Something has changed in what the family is subscribed to, and so in the places that are left. */
export const readAnew = () => reread(classList, subscriptionList, paymentService.fetchPendingPaymentCourses);
