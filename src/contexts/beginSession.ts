import { forgetOldPayments } from '#/contexts/openPayments';
import { RealmHelper } from '#/database/RealmHelper';
import { personKey } from '#/database/schemas';
import type { LogInAnswer } from '#/services/authentication';
import { forgetPerson } from '#/services/endSession';
import { setBlobMessagesGetScheduleMenuAsyncData } from '#/store/actions';
import { dispatch } from '#/store/store';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

/**
 * Keeps a session and opens the home page; whose access had expired goes on with what is open. Gives false when the
 * device could not store it.
 */
export async function beginSession({ credencial, auth_token: token, visitante }: LogInAnswer) {
  const session = { credential: credencial || null, token, visitante };
  if (!token) return false;
  const before = await RealmHelper.getSession();
  if (before && personKey(before) === personKey(session)) return RealmHelper.renewSession(session);
  if (!(await RealmHelper.saveSession(session, before))) return false;
  if (before) await forgetPerson();
  forgetOldPayments();
  dispatch(setBlobMessagesGetScheduleMenuAsyncData());
  showOnly(routesName.drawerNavigation);
  return true;
}
