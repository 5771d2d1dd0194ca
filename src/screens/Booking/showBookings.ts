import { toast } from '#/platform/toast';
import { global } from '#/utils/global';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

/** After something was booked or changed: says so, and shows it in the list. Back never leads to what is done. */
export function showBookings(done: string) {
  toast(done);
  global.hasNavigateToMySchedules = true;
  showOnly(routesName.ordersNavigator.navigatorName);
}
