import { showDialog } from '#/components/dialogs';
import { leaveAccount } from '#/components/leaveAccount';
import { refreshVisitorData } from '#/contexts/visitorManager';
import { RealmHelper } from '#/database/RealmHelper';
import { endSession, forgetHere, forgetPerson } from '#/services/endSession';
import { dateUtils } from '#/utils/dateUtils';
import { on } from '#/utils/events';
import { global } from '#/utils/global';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

/** Whether this session's person was just asked to log in again: a screen's several questions ask once. */
let asked = false;
const ASK_AGAIN_AFTER = 60_000;

/** No screen can read anything more, but the stored credential still opens doors: leaving is the person's choice. */
async function offerNewLogIn() {
  if (asked) return;
  asked = true;
  const choice = await showDialog({
    title: 'Seu acesso expirou',
    messageDescription: 'Para atualizar os seus dados e usar os serviços, entre de novo com a sua senha.',
    actionButtonText: 'Entrar de novo',
    closeButton: 'Agora não',
  });
  setTimeout(() => {
    asked = false;
  }, ASK_AGAIN_AFTER);
  if (choice === 'action') await leaveAccount(routesName.welcome);
}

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
    on('tokenRefused', offerNewLogIn),
    on('sessionEnded', () => {
      asked = false;
    }),
    on('visitorAccredited', refreshVisitorData),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
