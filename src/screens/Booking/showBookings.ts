import { toast } from '#/platform/toast';
import { requestInAppReview } from '#/screens/Booking/mine/requestInAppReview';
import { showOnly } from '#/utils/navigation';
import { type FreeRoute, routesName } from '#/utils/routesName';

const bookings = routesName.ordersNavigator;

/** Ends every booking and change: says that it is done, and opens the bookings. Back does not lead into the flow again. */
export function showBookings(done: string, where: FreeRoute = bookings) {
  toast(done);
  showOnly(where);
  if (where === bookings) requestInAppReview();
}
