import { leaveAccount } from '#/contexts/leaveAccount';
import { RealmHelper } from '#/database/RealmHelper';
import { isMember } from '#/database/schemas';
import { applyMask, masks } from '#/utils/mask';
import { openScreen } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

/**
 * Called when the access has expired: asks only for the password, on top of the open screen. Both the back button and
 * the new log-in lead back to that screen.
 */
export async function logInAgain() {
  const session = await RealmHelper.getSession();
  const cpf = (await RealmHelper.getMainUserLogged())?.user.cpf;
  if (session && isMember(session)) {
    const userID = String(session.credential);
    openScreen(routesName.loginUserPassword, { userID, userIDMethod: 'credencial' });
  } else if (cpf)
    openScreen(routesName.loginUserPassword, { userID: applyMask(masks.cpf, cpf), userIDMethod: 'cpf' });
  // A visitor whose record was never read: the app doesn't know whom to ask for a password.
  else await leaveAccount();
}
