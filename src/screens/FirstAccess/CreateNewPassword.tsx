import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { showDialog } from '#/components/dialogs';
import { TextField } from '#/components/form/TextField';
import { useForm } from '#/components/form/useForm';
import { usePress } from '#/components/usePress';
import { useParams } from '#/contexts/useParams';
import type { FirstAccessParams } from '#/screens/FirstAccess/firstAccessParams';
import type { CodeRoad, ContactChange } from '#/screens/Login/codeChannels';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { logIn, storeSession } from '#/screens/Login/logIn';
import { authenticationService, type LogInAnswer } from '#/services/authentication';
import { exhibitionService } from '#/services/credential';
import { explain } from '#/store/explain';
import { useScreenText } from '#/store/texts';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';
import { missingInPassword } from '#/utils/validations';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** From the log-in's roads with `userData`, from the first access with its own parameters. */
      createNewPassword: FirstAccessParams & Pick<CodeRoad, 'userData' | 'userDataChanged'>;
    }
  }
}

const contactsNotSaved = {
  title: 'Falta salvar os contatos',
  messageDescription:
    'A sua senha nova já vale, mas o celular e o e-mail ainda não foram salvos. Toque em "Confirmar" para tentar de novo.',
  closeButton: 'Entrar sem salvar',
};

/** Who gets the password, on either road. */
const personOf = ({ userData, hasPassword, cpf, credential, visitorId }: FirstAccessParams & CodeRoad) => ({
  hasPassword: userData ? userData.possuiSenha === true : hasPassword === true,
  cpf: String((userData ? userData.cpf : cpf) ?? ''),
  credencial: userData ? userData.credencial : credential,
  visitante: userData ? userData.visitante : visitorId,
});

/**
 * The last step of every road to a password: creates it, logs in, sends changed contacts. What is done stays
 * done: another press repeats only what failed.
 */
export default function CreateNewPassword() {
  const navigation = useNavigation();
  const params = useParams(routesName.createNewPassword);
  const { token, userDataChanged } = params;
  const person = personOf(params);
  const { title, text, button } = useScreenText('TELA_CADASTRAR_NOVA_SENHA');
  const [refusal, setRefusal] = useState('');
  const done = useRef<{ password?: string; session?: LogInAnswer; contacts?: ContactChange }>({});

  const form = useForm(
    { password: '', confirmation: '' },
    {
      password: (typed) => {
        const missing = missingInPassword(typed);
        return missing.length ? `Falta na senha: ${missing.join(', ')}` : undefined;
      },
      confirmation: (typed, { password }) => (typed === password ? undefined : text('texto5')),
    },
  );
  const { password, confirmation } = form.values;
  const field = (name: 'password' | 'confirmation') => ({
    ...form.field(name),
    onChangeText: (typed: string) => {
      form.set(name, typed);
      setRefusal('');
    },
  });

  const setPassword = async () => {
    const replace = () => authenticationService.forgotPassword({ token, body: { novaSenha: password } });
    if (person.hasPassword || done.current.password) return replace();
    const answer = await authenticationService.createNewPassword({ token, body: { senha: password } });
    // There may be one already: an earlier request created it, and only its answer got lost.
    const refused = answer.kind !== 'noAnswer' && answer.data?.cod === 'COD_ERRO_CRIAR_SENHA';
    return refused ? replace() : answer;
  };

  const confirm = usePress(async () => {
    setRefusal('');
    if (!form.check()) return;
    if (done.current.password !== password) {
      const answer = await setPassword();
      if (answer.kind !== 'accepted' || answer.data.cod !== 'COD_SUCESSO') {
        return setRefusal((await explain(answer)).messageDescription);
      }
      done.current = { password };
    }
    if (!done.current.session) {
      const answer = person.cpf ? await logIn(person, password) : undefined;
      if (answer?.kind === 'noAnswer') return setRefusal((await explain(answer)).messageDescription);
      // The verified code's token stands in where the log-in is refused.
      const { credencial, visitante } = person;
      done.current.session =
        answer?.kind === 'accepted' && answer.data.auth_token
          ? answer.data
          : { credencial, visitante, auth_token: token ?? '' };
    }
    if (userDataChanged && done.current.contacts !== userDataChanged) {
      const { credencial } = person;
      const answer = await exhibitionService.updateData({
        token,
        query: { credencial },
        body: userDataChanged,
      });
      if (answer.kind === 'accepted') done.current.contacts = userDataChanged;
      else if ((await showDialog(contactsNotSaved)) !== 'close') return;
    }
    if (!(await storeSession(done.current.session)))
      return setRefusal(strings.requestError.unavailableService);
    navigation.reset({ index: 0, routes: [{ name: routesName.drawerNavigation }] });
  });

  return (
    <LoginScreen
      title={title}
      subtitle={text('texto1')}
      continueButton={{
        title: button('confirmar'),
        disabled: !password || !confirmation,
        loading: confirm.busy,
        onPress: confirm.press,
      }}
      backButton={{ title: button('voltar') }}
    >
      <TextField {...field('password')} label={text('texto3')} secret autoComplete="new-password" />
      <TextField
        {...field('confirmation')}
        label={text('texto4')}
        error={form.error('confirmation') ?? refusal}
        secret
        autoComplete="new-password"
        onSubmit={confirm.press}
      />
    </LoginScreen>
  );
}
