import { useRef } from 'react';
import { beginSession } from '#/contexts/beginSession';
import { showDialog } from '#/contexts/dialogs';
import { useParams } from '#/contexts/useParams';
import type { FirstAccessParams } from '#/screens/FirstAccess/firstAccessParams';
import type { CodeRoad, ContactChange } from '#/screens/Login/codeChannels';
import { logIn } from '#/screens/Login/enter';
import { insist } from '#/screens/Login/lost';
import { useAnotherCode } from '#/screens/Login/useAnotherCode';
import { authenticationService, type LogInAnswer } from '#/services/authentication';
import { type Answer, codeOf, mayBeDone } from '#/services/call';
import { exhibitionService } from '#/services/credential';
import { explain } from '#/store/explain';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** From the log-in's roads with `userData`, from the first access with its own parameters. */
      createNewPassword: FirstAccessParams & Pick<CodeRoad, 'userData' | 'userDataChanged'>;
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

/** Who gets the password, on either road. */
const personOf = ({ userData, hasPassword, cpf, credential, visitorId }: FirstAccessParams & CodeRoad) =>
  userData ?? { possuiSenha: hasPassword, cpf, credencial: credential, visitante: visitorId };

/** A verified code's token is good for some minutes. */
const isCodeOver = (answer: Answer) => answer.kind === 'refused' && answer.cod === 'COD_TOKEN_INVALIDO';

/**
 * The end of every road to a password: creates it, logs in, sends changed contacts, opens the home page. What is
 * done stays done: another attempt repeats only what failed. Gives what there is to say below the password.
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
    // There may be one already: an earlier request created it, and only its answer got lost.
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
      // Without an answer, who can log in with the password has it.
      if (!isSet && mayBeDone(answer)) await enter(password);
      if (!isSet && !done.current.session) return (await explain(answer)).messageDescription;
      done.current.password = password;
    }
    if (!done.current.session) {
      if (mayBeDone(await enter(password))) return notEntered;
      // The verified code's token stands in where the log-in is refused.
      const { credencial, visitante } = person;
      done.current.session ??= { credencial, visitante, auth_token: token ?? '' };
    }
    if (userDataChanged && done.current.contacts !== userDataChanged) {
      const request = { token, query: { credencial: person.credencial }, body: userDataChanged };
      const answer = await insist(() => exhibitionService.updateData(request));
      if (isCodeOver(answer)) {
        anotherCode.ask();
        return;
      }
      if (answer.kind === 'accepted') done.current.contacts = userDataChanged;
      else if ((await showDialog(contactsNotSaved)) !== 'close') return;
    }
    if (!(await beginSession(done.current.session))) return strings.requestError.unavailableService;
  };
}
