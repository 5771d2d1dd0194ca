import { leaveAccount } from '#/contexts/leaveAccount';
import { RealmHelper } from '#/database/RealmHelper';
import { isMember } from '#/database/schemas';
import { openScreen } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

/**
 * For whoever's access has expired: who they are is known, so the password is asked for, on top of whatever is open.
 * Back leads there again, and so does the new access.
 */
export async function logInAgain() {
  const session = await RealmHelper.getSession();
  const cpf = (await RealmHelper.getMainUserLogged())?.user.cpf;
  if (session && isMember(session)) {
    const userID = String(session.credential);
    openScreen(routesName.loginUserPassword, { userID, userIDMethod: 'credencial' });
  } else if (cpf) openScreen(routesName.loginUserPassword, { userID: cpf, userIDMethod: 'cpf' });
  // A visitor whose record has never come has nothing here to go on with.
  else await leaveAccount();
}
