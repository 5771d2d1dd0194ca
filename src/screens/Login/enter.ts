import { beginSession } from '#/contexts/beginSession';
import { credentialNumber } from '#/screens/Login/identifiers';
import { audit, authenticationService } from '#/services/authentication';
import { explain } from '#/store/explain';
import type { DialogContent } from '#/utils/dialogContent';
import { strings } from '#/utils/strings';

export type LogInAs = { cpf?: string; credencial?: number | string; visitante?: number | string };

export const logIn = async ({ cpf = '', credencial = '', visitante }: LogInAs, senha: string) =>
  authenticationService.login({
    body: {
      cpf: cpf.replace(/\D/g, ''),
      credencial: typeof credencial === 'string' ? credentialNumber(credencial) : credencial,
      // A visitor without a CPF has only the number of the registration.
      ...(!cpf && !credencial && { visitante }),
      senha,
      audit: await audit(),
    },
  });

/** Refusals because of what was typed. They stand under the field. */
const wrongInput: Record<string, string> = {
  COD_CREDENCIAL_NAO_ENCONTRADA: 'Credencial não encontrada, tente pelo número do CPF ou cadastre-se',
  COD_CPF_NAO_ENCONTRADO: strings.changePassword.incorrectDocumentOrPassword,
  COD_USUARIO_OU_SENHA_INVALIDO: strings.changePassword.incorrectDocumentOrPassword,
  COD_SENHA_INCORRETA: strings.changePassword.incorrectPassword,
};

/** What to tell somebody who did not get in: under a field, or in a dialog. */
type Problem = { underField: string; cod: string } | { dialog: DialogContent };

/** Logs in and begins the session. Gives nothing if that worked. */
export async function enter(who: LogInAs, password: string): Promise<Problem | undefined> {
  const answer = await logIn(who, password);
  if (answer.kind === 'accepted' && (await beginSession(answer.data))) return;
  const cod = answer.kind === 'refused' ? (answer.cod ?? '') : '';
  const underField = wrongInput[cod];
  return underField ? { underField, cod } : { dialog: await explain(answer) };
}
