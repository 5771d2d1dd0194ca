import { RealmHelper } from '#/database/RealmHelper';
import { isMember, type Session } from '#/database/schemas';
import { audit, authenticationService, type LogInAnswer } from '#/services/authentication';
import { setBlobMessagesGetScheduleMenuAsyncData } from '#/store/actions';
import { dispatch } from '#/store/store';

/** A CPF, or the credential number of somebody who identified in another way. */
export type LogInAs = { cpf?: string; credencial?: string | number | null };

export const logIn = async ({ cpf = '', credencial = '' }: LogInAs, senha: string) =>
  authenticationService.login({
    body: { cpf: cpf.replace(/\D/g, ''), credencial, senha, audit: await audit() },
  });

/** Keeps the session. Gives false when the device could not store it: nobody is logged in then. */
export async function storeSession({ credencial, auth_token, visitante }: LogInAnswer): Promise<boolean> {
  const session: Session = { credential: credencial, token: auth_token, visitante };
  if (!isMember(session)) session.credential = null;
  if (!auth_token || !(await RealmHelper.saveSession(session))) return false;
  dispatch(setBlobMessagesGetScheduleMenuAsyncData());
  return true;
}
