import { forgetOldPayments } from '#/contexts/openPayments';
import { RealmHelper } from '#/database/RealmHelper';
import { personKey } from '#/database/schemas';
import type { LogInAnswer } from '#/services/authentication';
import { forgetPerson } from '#/services/endSession';
import { setBlobMessagesGetScheduleMenuAsyncData } from '#/store/actions';
import { dispatch } from '#/store/store';
import { isScreenOpen, showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

/**
 * Called after each log-in: stores the session and opens the home page. If the same person was logged in already, and
 * only the access had expired, the open screens stay. Gives false when the device could not store the session.
 */
export async function beginSession({ credencial, auth_token: token, visitante }: LogInAnswer) {
  const session = { credential: credencial || null, token, visitante };
  if (!token) return false;
  const before = await RealmHelper.getSession();
  if (before && personKey(before) === personKey(session)) {
    const isRenewed = await RealmHelper.renewSession(session);
    // The welcome page can also stand there while a session is stored.
    if (isRenewed && !isScreenOpen(routesName.drawerNavigation)) showOnly(routesName.drawerNavigation);
    return isRenewed;
  }
  if (!(await RealmHelper.saveSession(session, before))) return false;
  if (before) await forgetPerson();
  forgetOldPayments();
  dispatch(setBlobMessagesGetScheduleMenuAsyncData());
  showOnly(routesName.drawerNavigation);
  return true;
}
