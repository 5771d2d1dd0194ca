/*
 * Offers several ways to identify, of which one at a time can be open with its field. The chosen
 * method brings its own check, look-up and list of refusals, so the code here is the same for each
 * of them. A successful look-up decides the next screen: the password, or its recovery if the
 * person has none. Local errors and refusals by the server share the space under the field.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { FieldFrame } from '#/components/form/FieldFrame';
import { TextField } from '#/components/form/TextField';
import { Row } from '#/components/Row';
import { Rows } from '#/components/Rows';
import { usePress } from '#/components/usePress';
import { tell } from '#/contexts/tell';
import { digitsOf, identifierMethods, type Method } from '#/screens/Login/identifiers';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { tellUnknownCpf } from '#/screens/Login/tellUnknownCpf';
import { useRefusal } from '#/screens/Login/useRefusal';
import { explain } from '#/store/explain';
import { useScreenText } from '#/store/texts';
import { routesName } from '#/utils/routesName';
import { theme } from '#/utils/theme';

const byCredential = identifierMethods.find(({ id }) => id === 'credencial')!;

/** The first step of the log-in: who is it? */
export default function UserIdentification() {
  const navigation = useNavigation();
  const { title, text, button } = useScreenText('TELA_LOGIN_CPF_CREDENCIAL_EMAIL');
  const [method, setMethod] = useState<Method>();
  const [isOpen, setOpen] = useState(false);
  const [userID, setUserID] = useState('');
  /** Whether the person has left the field. Before that, half a number is no error. */
  const [left, setLeft] = useState(false);
  // The key holds the method as well, so a refusal of a number under one method does not match the
  // same number under another.
  const [refusal, refuse] = useRefusal(`${method?.id} ${userID}`);
  const field = useRef<TextInputInstance>(null);

  const wrong = method?.check(userID, text);
  // The server's refusal comes first. A local error shows once the field was left, or as soon as
  // the number is whole: half a CPF stays quiet while being typed, but a complete one that fails
  // the check is marked at once.
  const shownError = refusal || ((left || method?.whole(userID)) && wrong) || undefined;

  const type = (value: string) => {
    setUserID(value);
    // Emptying the field counts as leaving it, so its error shows right away. Typing anything else
    // hides the error again until the field is left or the number is whole.
    setLeft(!value);
  };
  /** Opens or closes one of the ways to identify. Changing to another one empties the field. */
  const choose = (chosen: Method) => {
    // Pressing the open method closes it, and pressing it again opens it with the number still
    // there. Another method opens whatever the state was.
    setOpen(chosen !== method || !isOpen);
    if (chosen === method) return;
    setMethod(chosen);
    setUserID('');
    setLeft(false);
  };

  const offerOtherWays = async () => {
    const choice = await tellUnknownCpf();
    // Switches to the credential, which also empties the field, as the CPF just typed is of no use
    // there.
    if (choice === 'action') choose(byCredential);
    if (choice === 'close')
      navigation.navigate(routesName.newUserRegistration, { userCPF: digitsOf(userID) });
  };

  const identify = usePress(async () => {
    // No field is open yet, so this message appears on the frame around the choices.
    if (!method) return refuse('Escolha uma das opções acima.');
    if (wrong) {
      setLeft(true);
      // The method may have been closed with a wrong number in it. Its field is then not mounted
      // and the ref is empty, so `focus` is skipped and `autoFocus` does the work once the field
      // appears.
      setOpen(true);
      return field.current?.focus();
    }
    const answer = await method.query(userID);
    // A refusal can carry data too, and its `cod` is needed below. Only a lost answer has none.
    const userData = answer.kind === 'noAnswer' ? undefined : answer.data;
    // Tested before the method's own refusals, because an unknown CPF gets a choice of other ways
    // and not just a text.
    if (userData?.cod === 'COD_CPF_NAO_ENCONTRADO') {
      offerOtherWays();
      return;
    }
    if (method.refused.includes(userData?.cod)) {
      // The refusal is shown under the field, which exists only while the method is open.
      setOpen(true);
      return refuse((await explain(answer)).messageDescription);
    }
    // Both the status and the `cod` must say success, since the code below relies on a full
    // record.
    if (answer.kind !== 'accepted' || userData?.cod !== 'COD_SUCESSO') {
      tell(answer);
      return;
    }
    const next = userData.possuiSenha ? routesName.loginUserPassword : routesName.forgotCurrentPassword;
    // The record goes along, so that the next screen has the contacts without another look-up.
    navigation.navigate(next, { userID, userIDMethod: method.id, userData });
  });

  return (
    <LoginScreen
      title={title}
      continueButton={{ title: button('continuar'), loading: identify.busy, onPress: identify.press }}
      backButton={{ title: 'Voltar' }}
    >
      <FieldFrame error={method ? undefined : refusal}>
        <Rows>
          {identifierMethods.map((option) => {
            const expanded = isOpen && option === method;
            return (
              <View key={option.id} style={expanded && styles.open}>
                <Row text={text(option.heading)} expanded={expanded} onPress={() => choose(option)} />
                {expanded && (
                  <TextField
                    ref={field}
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
        </Rows>
      </FieldFrame>
    </LoginScreen>
  );
}

const styles = StyleSheet.create({ open: { paddingBottom: theme.space.l } });
