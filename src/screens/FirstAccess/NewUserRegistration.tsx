/*
 * Collects the personal data of a new visitor, checks them and registers the person with the
 * server. The CPF comes with the route and cannot be edited here. The validators guard the way to
 * `signUpVisitor`, and a successful registration hands both its result and the typed values to the
 * screen for accepting the terms.
 */
import { useNavigation } from '@react-navigation/native';
import { CheckBox } from '#/components/form/CheckBox';
import { TextField } from '#/components/form/TextField';
import { RichText } from '#/components/RichText';
import { useParams } from '#/contexts/useParams';
import { signUpVisitor } from '#/screens/FirstAccess/signUpVisitor';
import { useSignUpForm } from '#/screens/FirstAccess/useSignUpForm';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { useScreenText } from '#/store/texts';
import { storedDay } from '#/utils/dateUtils';
import { masks, phoneMask } from '#/utils/mask';
import { routesName } from '#/utils/routesName';
import { validateCPF, validateEmail, validatePhoneNumber } from '#/utils/validations';

/**
 * Merges this route into React Navigation's global list, which lets TypeScript check the
 * parameters wherever the screen is opened.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      newUserRegistration: { userCPF: string };
    }
  }
}

/**
 * Both permissions start as false, so contact by SMS or e-mail is allowed after a deliberate tick
 * and not by default.
 */
const empty = {
  nome: '',
  sobrenome: '',
  dataNascimento: '',
  cpf: '',
  celular: '',
  autorizoSMS: false,
  email: '',
  autorizoEmail: false,
};

/** The sign-up of a visitor who came from the log-in (`UserIdentification`). */
export default function NewUserRegistration() {
  const navigation = useNavigation();
  const { userCPF } = useParams(routesName.newUserRegistration);
  const { title, text, button } = useScreenText('TELA_CONTINUAR_NOVO_CADASTRO');

  // Builds a validator: blank text gives the "required" message, a value that fails `valid` gives
  // its own message, and undefined means that the field is fine. The names pass `() => true`, as
  // being filled in is all they need.
  const needed = (valid: (value: string) => boolean, message: string) => (value: string) =>
    !value.trim() ? text('texto17') : valid(value) ? undefined : text(message);
  // The birth date must lie in the past: 28/02/2090 is refused. A date that cannot be parsed is
  // refused too, because a comparison with an invalid `Date` is false. The permissions have no
  // rule, as leaving them unticked is allowed.
  const form = useSignUpForm(
    userCPF,
    { ...empty, cpf: userCPF },
    {
      nome: needed(() => true, 'texto17'),
      sobrenome: needed(() => true, 'texto17'),
      dataNascimento: needed((date) => new Date(storedDay(date)) < new Date(), 'texto16'),
      cpf: needed(validateCPF, 'texto14'),
      celular: needed(validatePhoneNumber, 'texto15'),
      email: needed(validateEmail, 'texto13'),
    },
  );

  const signUp = async () => {
    if (!form.check()) return;
    const { values } = form;
    // Converts the form to what the server stores: a phone of digits alone, the day as 1990-02-28
    // for 28/02/1990, and one name made of both trimmed parts.
    const userVisitor = await signUpVisitor({
      autorizacaoContato: { email: values.autorizoEmail, sms: values.autorizoSMS },
      celular: values.celular.replace(/\D/g, ''),
      cpf: values.cpf,
      dataNascimento: storedDay(values.dataNascimento),
      email: values.email,
      nome: `${values.nome.trim()} ${values.sobrenome.trim()}`,
    });
    // Without a result the form stays open with its values, and the person can press again.
    if (userVisitor)
      navigation.navigate(routesName.termsAndPoliciesLoginAccept, { userVisitor, userData: values });
  };

  return (
    <LoginScreen
      title={title}
      buttonsAtEnd
      continueButton={{ title: button('continuar'), onPress: signUp }}
      backButton={{ title: button('irParaPaginaInicial') }}
    >
      <TextField {...form.field('nome')} label={text('texto1')} autoComplete="given-name" />
      <TextField {...form.field('sobrenome')} label={text('texto2')} autoComplete="family-name" />
      <TextField {...form.field('dataNascimento')} label={text('texto3')} mask={masks.date} />
      <TextField {...form.field('cpf')} label={text('texto7')} mask={masks.cpf} disabled />
      <RichText>{text('texto8')}</RichText>
      <TextField
        {...form.field('celular')}
        label={text('texto9')}
        mask={phoneMask}
        autoComplete="tel-national"
      />
      <CheckBox {...form.tick('autorizoSMS')} label={text('texto10')} />
      <TextField
        {...form.field('email')}
        label={text('texto11')}
        keyboard="email-address"
        autoComplete="email"
      />
      <CheckBox {...form.tick('autorizoEmail')} label={text('texto12')} />
    </LoginScreen>
  );
}
