import { useRef } from 'react';
import { beginSession } from '#/contexts/beginSession';
import { showDialog } from '#/contexts/dialogs';
import { useParams } from '#/contexts/useParams';
import type { FirstAccessParams } from '#/screens/FirstAccess/firstAccessParams';
import type { CodeParams, ContactChange } from '#/screens/Login/codeChannels';
import { logIn } from '#/screens/Login/enter';
import { retryOnce } from '#/screens/Login/retryOnce';
import { useAnotherCode } from '#/screens/Login/useAnotherCode';
import { authenticationService, type LogInAnswer } from '#/services/authentication';
import { type Answer, codeOf, mayBeDone, saysYes } from '#/services/call';
import { exhibitionService } from '#/services/credential';
import { explain } from '#/store/explain';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** Screens of the log-in send `userData`, those of the first access their own parameters. */
      createNewPassword: FirstAccessParams & Pick<CodeParams, 'userData' | 'userDataChanged'>;
    }
  }
}

const notEntered =
  'A sua senha nova já vale, mas não conseguimos entrar agora. Toque em "Confirmar" para tentar de novo.';

const contactsNotSaved = {
  title: 'Falta salvar os contatos',
  messageDescription:
    'A sua senha nova já vale, mas o celular e o e-mail ainda não foram salvos. Toque em "Confirmar" para tentar de novo.',
  closeButton: 'Entrar sem salvar',
};

/** Who gets the password, from either kind of parameters. */
const personOf = ({ userData, hasPassword, cpf, credential, visitorId }: FirstAccessParams & CodeParams) =>
  userData ?? { possuiSenha: hasPassword, cpf, credencial: credential, visitante: visitorId };

/** The token of a code is valid for some minutes. */
const isCodeOver = (answer: Answer) => answer.kind === 'refused' && answer.cod === 'COD_TOKEN_INVALIDO';

/**
 * Sets the password, logs in, sends changed contacts and opens the home page. After a failure, another try repeats only
 * what has failed. Gives the error to show below the password, if there is one.
 */
export function useNewPassword() {
  const params = useParams(routesName.createNewPassword);
  const { token, userDataChanged } = params;
  const person = personOf(params);
  const anotherCode = useAnotherCode();
  const done = useRef<{ password?: string; session?: LogInAnswer; contacts?: ContactChange }>({});

  const setPassword = async (password: string) => {
    const replace = () => authenticationService.forgotPassword({ token, body: { novaSenha: password } });
    if (person.possuiSenha || done.current.password) return replace();
    const answer = await authenticationService.createNewPassword({ token, body: { senha: password } });
    // An earlier request may have created one, and its answer got lost.
    const refused = codeOf(answer) === 'COD_ERRO_CRIAR_SENHA';
    return refused ? replace() : answer;
  };
  const enter = async (password: string) => {
    const answer = await logIn(person, password);
    if (answer.kind === 'accepted' && answer.data.auth_token) done.current.session = answer.data;
    return answer;
  };

  return async (password: string): Promise<string | undefined> => {
    if (done.current.password !== password) {
      const answer = await setPassword(password);
      if (isCodeOver(answer)) {
        anotherCode.ask();
        return;
      }
      const isSet = answer.kind === 'accepted' && answer.data.cod === 'COD_SUCESSO';
      done.current = {};
      // If the answer got lost, a log-in tells whether the password was set.
      if (!isSet && mayBeDone(answer)) await enter(password);
      if (!isSet && !done.current.session) return (await explain(answer)).messageDescription;
      done.current.password = password;
    }
    if (!done.current.session) {
      if (mayBeDone(await enter(password))) return notEntered;
      // If the log-in is refused, the token of the code serves for the session.
      const { credencial, visitante } = person;
      done.current.session ??= { credencial, visitante, auth_token: token ?? '' };
    }
    if (userDataChanged && done.current.contacts !== userDataChanged) {
      const request = { token, query: { credencial: person.credencial }, body: userDataChanged };
      const answer = await retryOnce(() => exhibitionService.updateData(request));
      if (isCodeOver(answer)) {
        anotherCode.ask();
        return;
      }
      if (saysYes(answer)) done.current.contacts = userDataChanged;
      else if ((await showDialog(contactsNotSaved)) !== 'close') return;
    }
    if (!(await beginSession(done.current.session))) return strings.requestError.unavailableService;
  };
}
