import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { showDialog } from '#/components/dialogs';
import { TextField } from '#/components/form/TextField';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { usePress } from '#/components/usePress';
import { DocumentKind } from '#/screens/Login/DocumentKind';
import { enter } from '#/screens/Login/logIn';
import { masks } from '#/utils/mask';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

const required = '*Campo obrigatório';
const { login: words } = strings;

/** The whole log-in on one screen, for builds that choose it. */
export default function Login() {
  const navigation = useNavigation();
  const [kind, setKind] = useState<'cpf' | 'credencial'>('cpf');
  const [identifier, setIdentifier] = useState('');
  const [password, setPassword] = useState('');
  const [errors, setErrors] = useState<{ identifier?: string; password?: string }>({});

  const goOn = usePress(async () => {
    if (!identifier) return setErrors({ identifier: required });
    if (!password) return setErrors({ password: required });
    const problem = await enter({ [kind]: identifier }, password);
    if (!problem) return navigation.reset({ index: 0, routes: [{ name: routesName.drawerNavigation }] });
    if ('underField' in problem) {
      const field = problem.cod === 'COD_CREDENCIAL_NAO_ENCONTRADA' ? 'identifier' : 'password';
      return setErrors({ [field]: problem.underField });
    }
    showDialog(problem.dialog);
  });

  return (
    <Screen
      left={navigation.canGoBack() ? 'back' : 'none'}
      foot={
        <TolvButton
          title={goOn.busy ? words.doAuth : words.continue}
          loading={goOn.busy}
          onPress={goOn.press}
        />
      }
    >
      <DocumentKind
        label="Como quer entrar"
        value={kind}
        onChange={(chosen) => {
          setKind(chosen);
          setIdentifier('');
          setPassword('');
          setErrors({});
        }}
      />
      <TextField
        label={kind === 'cpf' ? words.hintCpf : words.hintCredential}
        mask={kind === 'cpf' ? masks.cpf : '9999999999'}
        value={identifier}
        onChangeText={(text) => {
          setIdentifier(text);
          setErrors({});
        }}
        error={errors.identifier}
      />
      <TextField
        label={words.hintPassword}
        secret
        value={password}
        onChangeText={(text) => {
          setPassword(text);
          setErrors({});
        }}
        error={errors.password}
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
    </Screen>
  );
}
