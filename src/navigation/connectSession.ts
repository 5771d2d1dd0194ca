import { offerNewLogIn } from '#/contexts/offerNewLogIn';
import { refreshVisitorData } from '#/contexts/visitorManager';
import { RealmHelper } from '#/database/RealmHelper';
import { endSession, forgetHere, forgetPerson } from '#/services/endSession';
import { rereadFailed } from '#/services/query';
import { dateUtils } from '#/utils/dateUtils';
import { on } from '#/utils/events';
import { global } from '#/utils/global';
import { closeScreen, showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

/** What the servers' answers say of the session, and what follows. Returns how to stop listening. */
export function connectSession() {
  const stops = [
    on('sessionTaken', async ({ modelo, horarioEmMillis }) => {
      if (!(await endSession())) {
        // The server takes nothing more from this session, so who can't be deleted must not stay in either.
        RealmHelper.forget();
        await forgetPerson();
      }
      global.hasAnotherDeviceLogin = true;
      global.deviceName = modelo ?? '';
      global.accessDate = horarioEmMillis ? dateUtils.getDateMillis(horarioEmMillis) : '';
      showOnly(routesName.welcome);
    }),
    on('sessionLost', () => {
      forgetHere();
      showOnly(routesName.welcome);
    }),
    on('sessionRenewed', () => {
      closeScreen(routesName.loginUserPassword);
      rereadFailed();
    }),
    on('tokenRefused', () => void offerNewLogIn()),
    on('visitorAccredited', refreshVisitorData),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
