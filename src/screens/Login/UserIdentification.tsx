import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { TextField } from '#/components/form/TextField';
import { Icon } from '#/components/Icon';
import { tell } from '#/components/tell';
import { TolvText } from '#/components/tolvText';
import { usePress } from '#/components/usePress';
import { digitsOf, identifierMethods } from '#/screens/Login/identifiers';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { explain } from '#/store/explain';
import { useScreenText } from '#/store/texts';
import { fonts } from '#/utils/fonts';
import { routesName } from '#/utils/routesName';
import { theme } from '#/utils/theme';

type Method = (typeof identifierMethods)[number];

/** The first step of the log-in: who is it? */
export default function UserIdentification() {
  const navigation = useNavigation();
  const { title, text, button } = useScreenText('TELA_LOGIN_CPF_CREDENCIAL_EMAIL');
  const [method, setMethod] = useState<Method>();
  const [isOpen, setOpen] = useState(false);
  const [userID, setUserID] = useState('');
  /** Whether the person has done with the field, so that a value that is not whole is an error. */
  const [left, setLeft] = useState(false);
  const [refusal, setRefusal] = useState('');

  const wrong = method?.check(userID, text);
  const shownError = refusal || ((left || method?.whole(userID)) && wrong) || undefined;

  const type = (value: string) => {
    setUserID(value);
    setRefusal('');
    setLeft(!value);
  };
  /** Another way to identify starts empty; one that was only closed keeps what was typed. */
  const choose = (chosen: Method) => {
    setRefusal('');
    setOpen(chosen !== method || !isOpen);
    if (chosen === method) return;
    setMethod(chosen);
    setUserID('');
    setLeft(false);
  };

  const identify = usePress(async () => {
    if (!method || wrong) return setLeft(true);
    const answer = await method.query(userID);
    const userData = answer.kind === 'noAnswer' ? undefined : answer.data;
    if (method.unknown.includes(userData?.cod)) {
      if (method.id === 'cpf')
        return navigation.navigate(routesName.newUserRegistration, { userCPF: digitsOf(userID) });
      setOpen(true);
      return setRefusal((await explain(answer)).messageDescription);
    }
    if (answer.kind !== 'accepted' || userData?.cod !== 'COD_SUCESSO') {
      tell(answer);
      return;
    }
    const next = userData.possuiSenha ? routesName.loginUserPassword : routesName.forgotCurrentPassword;
    navigation.navigate(next, { userID, userIDMethod: method.id, userData });
  });

  return (
    <LoginScreen
      title={title}
      continueButton={{
        title: button('continuar'),
        // Only when the screen says why: a press on a value that is not whole tells what is wrong with it.
        disabled: !method || !!(wrong && shownError),
        loading: identify.busy,
        onPress: identify.press,
      }}
      backButton={{ title: 'Voltar' }}
    >
      {identifierMethods.map((option) => {
        const expanded = isOpen && option === method;
        return (
          <View key={option.id} style={styles.option}>
            <Pressable
              role="button"
              aria-expanded={expanded}
              onPress={() => choose(option)}
              style={({ pressed }) => [styles.heading, pressed && styles.pressed]}
            >
              <TolvText style={styles.name}>{text(option.heading)}</TolvText>
              <Icon name={expanded ? 'chevron-up' : 'chevron-down'} />
            </Pressable>
            {expanded && (
              <TextField
                label={text(option.label)}
                value={userID}
                onChangeText={type}
                onBlur={() => setLeft(!!userID || left)}
                error={shownError}
                mask={option.mask}
                keyboard={option.keyboard}
                autoComplete={option.autoComplete}
                autoFocus
                onSubmit={identify.press}
              />
            )}
          </View>
        );
      })}
    </LoginScreen>
  );
}

const styles = StyleSheet.create({
  option: { borderBottomWidth: 1, borderColor: theme.colors.border, paddingBottom: theme.space.s },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 56 },
  pressed: { opacity: 0.6 },
  name: { ...theme.text.large, fontFamily: fonts.MuliBold },
});
