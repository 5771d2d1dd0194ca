import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { showDialog } from '#/components/dialogs';
import { TextField } from '#/components/form/TextField';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { usePress } from '#/components/usePress';
import { useParams } from '#/contexts/useParams';
import type { Identified } from '#/screens/Login/identifiers';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { type LogInAs, logIn, storeSession } from '#/screens/Login/logIn';
import { refusals } from '#/screens/Login/refusals';
import { explain } from '#/store/explain';
import { useScreenText } from '#/store/texts';
import { global } from '#/utils/global';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      loginUserPassword: Identified;
    }
  }
}

/** Who logs in, by the way the person identified: an e-mail address stands for a credential number. */
function asWhom({ userID, userIDMethod, userData }: Identified): LogInAs {
  if (userIDMethod === 'cpf') return { cpf: userID };
  if (userIDMethod === 'credencial') return { credencial: userID };
  return Number(userData.credencial) ? { credencial: userData.credencial } : { cpf: userData.cpf };
}

export default function Password() {
  const navigation = useNavigation();
  const identified = useParams(routesName.loginUserPassword);
  const { title, text, button } = useScreenText('TELA_LOGIN_SENHA');
  const [password, setPassword] = useState('');
  const [error, setError] = useState('');

  const enter = usePress(async () => {
    if (!password) return;
    const answer = await logIn(asWhom(identified), password);
    if (answer.kind === 'refused' && refusals[answer.cod ?? '']) return setError(refusals[answer.cod!]!);
    if (answer.kind !== 'accepted') return showDialog(await explain(answer));
    if (!(await storeSession(answer.data))) {
      return showDialog({
        title: strings.requestError.title,
        messageDescription: strings.requestError.unavailableService,
      });
    }
    global.hasAnotherDeviceLogin = false;
    navigation.reset({ index: 0, routes: [{ name: routesName.drawerNavigation }] });
  });

  return (
    <LoginScreen
      title={title}
      continueButton={{
        title: button('continuar'),
        disabled: !password,
        loading: enter.busy,
        onPress: enter.press,
      }}
      backButton={{ title: button('voltar') }}
    >
      <TolvText>{`${identified.userIDMethod?.toUpperCase()} ${identified.userID}`}</TolvText>
      <TextField
        label={text('texto1')}
        value={password}
        onChangeText={(typed) => {
          setPassword(typed);
          setError('');
        }}
        error={error}
        secret
        autoFocus
        autoComplete="current-password"
        onSubmit={enter.press}
      />
      <TolvTextButton
        text={text('texto2')}
        onPress={() => navigation.navigate(routesName.forgotCurrentPassword, identified)}
      />
    </LoginScreen>
  );
}
