/*
 * Takes a document number and a password in one form and hands both to `enter`. The chosen kind of
 * document sets the label and mask of the field, and also the key under which the number is sent.
 * A problem comes back either as a dialog or as a text for under one of the two fields.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { TextField } from '#/components/form/TextField';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { usePress } from '#/components/usePress';
import { showDialog } from '#/contexts/dialogs';
import { DocumentKind } from '#/screens/Login/DocumentKind';
import { enter } from '#/screens/Login/enter';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { useRefusal } from '#/screens/Login/useRefusal';
import { masks } from '#/utils/mask';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

const required = '*Campo obrigatório';
const { login: words } = strings;

/** The whole log-in on one screen. A build may show it in place of `UserIdentification` and `Password`. */
export default function Login() {
  const navigation = useNavigation();
  const [kind, setKind] = useState<'cpf' | 'credencial'>('cpf');
  const [identifier, setIdentifier] = useState('');
  const [password, setPassword] = useState('');
  const [wrongIdentifier, refuseIdentifier] = useRefusal(identifier);
  // The password's refusal is keyed on both values, because the server judged them as a pair: a
  // change to either one gives another key.
  const [wrongPassword, refusePassword] = useRefusal(`${identifier} ${password}`);

  const goOn = usePress(async () => {
    // Checked from top to bottom, so with both fields empty only the first one is marked. Neither
    // case reaches the server.
    if (!identifier) return refuseIdentifier(required);
    if (!password) return refusePassword(required);
    // The computed key gives `{ cpf: … }` or `{ credencial: … }`, so the number needs no further
    // mark of its kind.
    const problem = await enter({ [kind]: identifier }, password);
    if (!problem) return;
    if ('dialog' in problem) {
      showDialog(problem.dialog);
      return;
    }
    // Only an unknown credential is blamed on the number. Other texts for a field go under the
    // password.
    const refuse = problem.cod === 'COD_CREDENCIAL_NAO_ENCONTRADA' ? refuseIdentifier : refusePassword;
    refuse(problem.underField);
  });

  return (
    <LoginScreen
      title={words.title}
      continueButton={{ title: words.continue, loading: goOn.busy, onPress: goOn.press }}
      backButton={{ title: 'Voltar' }}
    >
      <DocumentKind
        label="Como quer entrar"
        value={kind}
        onChange={(chosen) => {
          // A number typed for one kind would be wrong under the other, whose mask differs, so
          // both fields start again from empty.
          setKind(chosen);
          setIdentifier('');
          setPassword('');
        }}
      />
      <TextField
        label={kind === 'cpf' ? words.hintCpf : words.hintCredential}
        mask={kind === 'cpf' ? masks.cpf : undefined}
        keyboard="number-pad"
        value={identifier}
        onChangeText={setIdentifier}
        error={wrongIdentifier}
      />
      <TextField
        label={words.hintPassword}
        secret
        value={password}
        onChangeText={setPassword}
        error={wrongPassword}
        autoComplete="current-password"
        onSubmit={goOn.press}
      />
      <TolvTextButton
        text={words.forgotPassword}
        onPress={() => navigation.navigate(routesName.identify, { origin: 'forgotPassword' })}
      />
      <TolvText>{words.firstAccess}</TolvText>
      <TolvTextButton
        text={words.createPassword}
        onPress={() => navigation.navigate(routesName.firstAccess, {})}
      />
    </LoginScreen>
  );
}
