import { toast } from '#/platform/toast';
import { global } from '#/utils/global';
import { showOnly } from '#/utils/navigation';
import { type FreeRoute, routesName } from '#/utils/routesName';

/** After something was booked or changed: says so, and shows it where it stands. Back never leads to what is done. */
export function showBookings(done: string, where: FreeRoute = routesName.ordersNavigator.navigatorName) {
  toast(done);
  // The list asks for a review once it shows.
  global.hasJustBooked = where === routesName.ordersNavigator.navigatorName;
  showOnly(where);
}
