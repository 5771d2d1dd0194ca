import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { showDialog } from '#/components/dialogs';
import { TextField } from '#/components/form/TextField';
import { Icon } from '#/components/Icon';
import { TolvText } from '#/components/tolvText';
import { digitsOf, type IdentifierMethod, identifierMethods } from '#/screens/Login/identifiers';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { explain } from '#/store/explain';
import { useScreenText } from '#/store/texts';
import { fonts } from '#/utils/fonts';
import { routesName } from '#/utils/routesName';
import { theme } from '#/utils/theme';

/** The first step of the log-in: who is it? */
export default function UserIdentification() {
  const navigation = useNavigation();
  const { title, text, button } = useScreenText('TELA_LOGIN_CPF_CREDENCIAL_EMAIL');
  const [open, setOpen] = useState<IdentifierMethod | null>(null);
  const [userID, setUserID] = useState('');
  const [left, setLeft] = useState(false);
  const [refusal, setRefusal] = useState('');
  const method = identifierMethods.find(({ id }) => id === open);

  const wrong = method?.check(userID, text);
  const shownError = refusal || ((left || method?.whole(userID)) && wrong) || undefined;

  const type = (value: string) => {
    setUserID(value);
    setRefusal('');
    setLeft(left && !value);
  };
  const choose = (id: IdentifierMethod) => {
    type('');
    setLeft(false);
    setOpen(id === open ? null : id);
  };

  const identify = async () => {
    if (!method || wrong) return;
    const answer = await method.query(userID);
    const userData = answer.kind === 'noAnswer' ? undefined : answer.data;
    if (method.unknown.includes(userData?.cod)) {
      if (method.id === 'cpf')
        return navigation.navigate(routesName.newUserRegistration, { userCPF: digitsOf(userID) });
      return setRefusal((await explain(answer)).messageDescription);
    }
    if (answer.kind !== 'accepted' || userData?.cod !== 'COD_SUCESSO') {
      await showDialog(await explain(answer));
      return;
    }
    const next = userData.possuiSenha ? routesName.loginUserPassword : routesName.forgotCurrentPassword;
    navigation.navigate(next, { userID, userIDMethod: method.id, userData });
  };

  return (
    <LoginScreen
      title={title}
      continueButton={{ title: button('continuar'), disabled: !method || !!wrong, onPress: identify }}
      backButton={{ title: 'Voltar' }}
    >
      {identifierMethods.map(({ id, heading, label, mask, keyboard, autoComplete }) => (
        <View key={id} style={styles.option}>
          <Pressable
            role="button"
            aria-expanded={id === open}
            onPress={() => choose(id)}
            style={({ pressed }) => [styles.heading, pressed && styles.pressed]}
          >
            <TolvText style={styles.name}>{text(heading)}</TolvText>
            <Icon name={id === open ? 'chevron-up' : 'chevron-down'} />
          </Pressable>
          {id === open && (
            <TextField
              label={text(label)}
              value={userID}
              onChangeText={type}
              onBlur={() => setLeft(!!userID)}
              error={shownError}
              mask={mask}
              keyboard={keyboard}
              autoComplete={autoComplete}
              autoFocus
              onSubmit={identify}
            />
          )}
        </View>
      ))}
    </LoginScreen>
  );
}

const styles = StyleSheet.create({
  option: { borderBottomWidth: 1, borderColor: theme.colors.border, paddingBottom: theme.space.s },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 56 },
  pressed: { opacity: 0.6 },
  name: { ...theme.text.large, fontFamily: fonts.MuliBold },
});
