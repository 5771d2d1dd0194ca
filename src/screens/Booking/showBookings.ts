import { toast } from '#/platform/toast';
import { requestInAppReview } from '#/screens/Booking/mine/requestInAppReview';
import { showOnly } from '#/utils/navigation';
import { type FreeRoute, routesName } from '#/utils/routesName';

const bookings = routesName.ordersNavigator;

/** After something was booked or changed: says so, and shows it where it stands. Back never leads to what is done. */
export function showBookings(done: string, where: FreeRoute = bookings) {
  toast(done);
  showOnly(where);
  if (where === bookings) requestInAppReview();
}
