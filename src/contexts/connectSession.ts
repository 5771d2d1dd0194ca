import { refreshVisitorData } from '#/contexts/visitorManager';
import { endSession } from '#/services/endSession';
import { dateUtils } from '#/utils/dateUtils';
import { on } from '#/utils/events';
import { global } from '#/utils/global';
import { routesName } from '#/utils/routesName';

/** What the servers' answers say of the session, and what follows. Returns how to stop listening. */
export function connectSession() {
  const stops = [
    on('sessionTaken', async ({ modelo, horarioEmMillis }) => {
      if (!(await endSession())) return;
      global.hasAnotherDeviceLogin = true;
      global.deviceName = modelo ?? '';
      global.accessDate = horarioEmMillis ? dateUtils.getDateMillis(horarioEmMillis) : '';
      global.navigation?.reset({ index: 0, routes: [{ name: routesName.welcome }] });
    }),
    on('visitorAccredited', refreshVisitorData),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
