import { refreshVisitorData } from '#/contexts/visitorManager';
import { systemAlert } from '#/platform/systemAlert';
import { endSession } from '#/services/endSession';
import { dateUtils } from '#/utils/dateUtils';
import { on } from '#/utils/events';
import { global } from '#/utils/global';
import { routesName } from '#/utils/routesName';

const toWelcome = () => global.navigation?.reset({ index: 0, routes: [{ name: routesName.welcome }] });

/** Whether this session's person was already asked to log in again. */
let asked = false;

/** No screen can read anything more, but the stored credential still opens doors: leaving is the person's choice. */
async function offerNewLogIn() {
  if (asked) return;
  asked = true;
  const again = 'Entrar de novo';
  const choice = await systemAlert(
    'Seu acesso expirou',
    'Para atualizar os seus dados e usar os serviços, entre de novo com a sua senha.',
    ['Agora não', again],
  );
  if (choice === again && (await endSession())) toWelcome();
}

/** What the servers' answers say of the session, and what follows. Returns how to stop listening. */
export function connectSession() {
  const stops = [
    on('sessionTaken', async ({ modelo, horarioEmMillis }) => {
      if (!(await endSession())) return;
      global.hasAnotherDeviceLogin = true;
      global.deviceName = modelo ?? '';
      global.accessDate = horarioEmMillis ? dateUtils.getDateMillis(horarioEmMillis) : '';
      toWelcome();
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
