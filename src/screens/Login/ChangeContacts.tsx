/*
 * Collects a new mobile number, an e-mail address or both, with the consents that go with them.
 * Nothing is saved here: a passed check turns the form into a change object, which travels in the
 * route params to the first code screen. The terms link opens another screen and passes a flag
 * that makes it come back to this one.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { CheckBox } from '#/components/form/CheckBox';
import { TextField } from '#/components/form/TextField';
import { useForm } from '#/components/form/useForm';
import { TolvTextButton } from '#/components/TolvTextButton';
import { useParams } from '#/contexts/useParams';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { useScreenText } from '#/store/texts';
import { phoneMask } from '#/utils/mask';
import { routesName } from '#/utils/routesName';
import { validateEmail, validatePhoneNumber } from '#/utils/validations';

/** Asks for new contacts, after the security questions. A code to each of them confirms it. */
export default function ChangeContacts() {
  const navigation = useNavigation();
  const { userData } = useParams(routesName.changeDataUser);
  const { title, text, button } = useScreenText('TELA_ALTERACAO_DOS_CONTATOS');
  /** What is wrong with a contact. It may be empty if there was none before, but one of the two is needed. */
  const wrong = (value: string, isNeeded: boolean, isValid: (value: string) => boolean, message: string) => {
    // Spaces alone count as empty. An empty contact gets either the message for a needed field or
    // none, and its format is not looked at.
    if (!value.trim()) return isNeeded ? text('texto10') : undefined;
    return isValid(value) ? undefined : text(message);
  };
  const form = useForm(
    { celular: '', autorizoSMS: false, email: '', autorizoEmail: false, aceitoTermo: false },
    {
      // The number is needed if the record already has one, or if no e-mail is typed. With nothing
      // on record, typing only an e-mail passes, while two empty fields put the error here and not
      // on the e-mail.
      celular: (value, { email }) =>
        wrong(value, !!userData.celular || !email.trim(), validatePhoneNumber, 'texto9'),
      email: (value) => wrong(value, !!userData.email, validateEmail, 'texto8'),
      aceitoTermo: (accepted) => (accepted ? undefined : text('texto10')),
    },
  );

  const goOn = () => {
    if (!form.check()) return;
    const { celular, email, autorizoSMS, autorizoEmail } = form.values;
    // Without an e-mail or number the key is left out altogether, and the SMS screen reads a
    // missing `email` as "no second code to ask for". The mask is stripped from the number: `(11)
    // 98765-4321` goes out as `11987654321`.
    const userDataChanged = {
      autorizacaoContato: {
        canalAtualizacao: 'MOBILE',
        dataAtualizacao: new Date().toISOString(),
        email: autorizoEmail,
        push: true,
        sms: autorizoSMS,
      },
      ...(email && { email }),
      ...(celular && { telefones: [{ numero: celular.replace(/\D/g, ''), tipo: 'CELULAR' }] }),
    };
    // With both contacts the SMS code comes first, and that screen then goes on to the e-mail one
    // with the same params. With an e-mail alone the SMS screen is skipped.
    const first = celular ? routesName.smsCodeConfirmation : routesName.emailCodeConfirmation;
    navigation.navigate(first, { userData, userDataChanged });
  };
  const readTerms = () =>
    navigation.navigate(routesName.termsAndPoliciesLoginAccept, {
      isFromChangeDataUserScreen: true,
      userVisitor: userData.visitante,
      userData,
    });

  return (
    <LoginScreen
      title={title}
      subtitle={text('texto1')}
      buttonsAtEnd
      continueButton={{ title: button('confirmar'), onPress: goOn }}
      backButton={{
        title: button('cancelar'),
        onPress: () => navigation.dispatch(StackActions.popTo(routesName.login)),
      }}
    >
      <TextField
        {...form.field('celular')}
        label={text('texto2')}
        mask={phoneMask}
        autoComplete="tel-national"
      />
      <CheckBox {...form.tick('autorizoSMS')} label={text('texto3')} />
      <TextField
        {...form.field('email')}
        label={text('texto4')}
        keyboard="email-address"
        autoComplete="email"
      />
      <CheckBox {...form.tick('autorizoEmail')} label={text('texto5')} />
      <CheckBox {...form.tick('aceitoTermo')} label={text('texto6')}>
        <TolvTextButton text={text('texto7')} onPress={readTerms} />
      </CheckBox>
    </LoginScreen>
  );
}
