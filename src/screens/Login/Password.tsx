/*
 * Asks for the password of somebody already identified on an earlier screen. Who that is comes in
 * the route params, and `asWhom` turns it into what `enter` accepts. The same params are passed on
 * when the person has forgotten the password, completed with the contacts if they were not there.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { TextField } from '#/components/form/TextField';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { usePress } from '#/components/usePress';
import { showDialog } from '#/contexts/dialogs';
import { tell } from '#/contexts/tell';
import { useParams } from '#/contexts/useParams';
import { enter, type LogInAs } from '#/screens/Login/enter';
import { identifierMethods } from '#/screens/Login/identifiers';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { useRefusal } from '#/screens/Login/useRefusal';
import { useScreenText } from '#/store/texts';
import { routesName } from '#/utils/routesName';

type Params = ReactNavigation.RootParamList['loginUserPassword'];

/** The log-in takes no e-mail address: a number from the person's record is sent in its place. */
function asWhom({ userID, userIDMethod, userData }: Params): LogInAs {
  // A CPF or a credential is sent just as it was given, without a look at `userData`.
  if (userIDMethod === 'cpf') return { cpf: userID };
  if (userIDMethod === 'credencial') return { credencial: userID };
  // Another method, such as e-mail, needs `userData` in the params: reading the fields throws
  // without it.
  const { credencial, cpf, visitante } = userData!;
  // The credential wins if the record has one. `visitante` goes along only with the CPF.
  return credencial ? { credencial } : { cpf, visitante };
}

export default function Password() {
  const navigation = useNavigation();
  const identified = useParams(routesName.loginUserPassword);
  const { title, text, button } = useScreenText('TELA_LOGIN_SENHA');
  const [password, setPassword] = useState('');
  const [refusal, refuse] = useRefusal(password);

  const goOn = usePress(async () => {
    if (!password) return refuse('Digite a sua senha para entrar.');
    const problem = await enter(asWhom(identified), password);
    if (!problem) return;
    // A problem has one of two shapes. Text for the field is shown there and ends the press; what
    // is left carries a dialog.
    if ('underField' in problem) return refuse(problem.underField);
    showDialog(problem.dialog);
  });

  /** The next screen needs the person's contacts. If this one was opened without them, they are read first. */
  const recover = async () => {
    const { userID, userIDMethod, userData } = identified;
    // The spread keeps the identifier and its method, and naming `userData` again gives the next
    // screen a value that is known to be set.
    if (userData) return navigation.navigate(routesName.forgotCurrentPassword, { ...identified, userData });
    // Repeats the look-up that belongs to the method. The `!` relies on `userIDMethod` being the
    // id of an entry in `identifierMethods`.
    const answer = await identifierMethods.find(({ id }) => id === userIDMethod)!.query(userID);
    if (answer.kind === 'accepted')
      return navigation.navigate(routesName.forgotCurrentPassword, { ...identified, userData: answer.data });
    // The person stays on this screen, since the next one cannot do without the contacts.
    await tell(answer);
  };

  return (
    <LoginScreen
      title={title}
      continueButton={{ title: button('continuar'), loading: goOn.busy, onPress: goOn.press }}
      backButton={{ title: button('voltar') }}
    >
      <TolvText>{`${identified.userIDMethod?.toUpperCase()} ${identified.userID}`}</TolvText>
      <TextField
        label={text('texto1')}
        value={password}
        onChangeText={setPassword}
        error={refusal}
        secret
        autoFocus
        autoComplete="current-password"
        onSubmit={goOn.press}
      />
      <TolvTextButton text={text('texto2')} onPress={recover} />
    </LoginScreen>
  );
}
