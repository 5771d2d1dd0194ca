import { offerNewLogIn } from '#/contexts/offerNewLogIn';
import { refreshVisitorData } from '#/contexts/visitorManager';
import { RealmHelper } from '#/database/RealmHelper';
import { useOtherDevice } from '#/screens/Login/otherDevice';
import { endSession, forgetHere, forgetPerson } from '#/services/endSession';
import { rereadFailed } from '#/services/query';
import { dateUtils } from '#/utils/dateUtils';
import { on } from '#/utils/events';
import { closeScreen, showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

/** Does what must follow when the session has ended or changed. Returns a function that stops it. */
export function connectSession() {
  const stops = [
    on('sessionTaken', async ({ modelo, horarioEmMillis }) => {
      if (!(await endSession())) {
        // The records could not be deleted, but the session is over all the same: log out in memory.
        RealmHelper.forget();
        await forgetPerson();
      }
      const time = horarioEmMillis ? dateUtils.getDateMillis(horarioEmMillis) : '';
      useOtherDevice.setState({ model: modelo ?? '', time }, true);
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
