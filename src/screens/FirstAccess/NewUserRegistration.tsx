import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { CheckBox } from '#/components/form/CheckBox';
import { TextField } from '#/components/form/TextField';
import { useForm } from '#/components/form/useForm';
import { RichText } from '#/components/RichText';
import { useParams } from '#/contexts/useParams';
import { signUpVisitor } from '#/screens/FirstAccess/signUpVisitor';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { useScreenText } from '#/store/texts';
import { on } from '#/utils/events';
import { masks, phoneMask } from '#/utils/mask';
import { routesName } from '#/utils/routesName';
import { DDMMYYY_Validation, validateCPF, validateEmail, validatePhoneNumber } from '#/utils/validations';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      newUserRegistration: { userCPF: string };
    }
  }
}

/** "31/12/1999" as the server writes it. */
const isoDate = (typed: string) => typed.split('/').reverse().join('-');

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

/** What was typed last: who leaves the form and comes back with the same CPF finds it again. */
let draft = empty;
on('sessionEnded', () => {
  draft = empty;
});

/** Somebody the organisation does not know yet becomes a visitor. */
export default function NewUserRegistration() {
  const navigation = useNavigation();
  const { userCPF } = useParams(routesName.newUserRegistration);
  const { title, text, button } = useScreenText('TELA_CONTINUAR_NOVO_CADASTRO');

  const needed = (valid: (value: string) => boolean, message: string) => (value: string) =>
    !value.trim() ? text('texto17') : valid(value) ? undefined : text(message);
  const form = useForm(draft.cpf === userCPF ? draft : { ...empty, cpf: userCPF }, {
    nome: needed(() => true, 'texto17'),
    sobrenome: needed(() => true, 'texto17'),
    dataNascimento: needed(
      (date) => DDMMYYY_Validation(date) && new Date(isoDate(date)) < new Date(),
      'texto16',
    ),
    cpf: needed(validateCPF, 'texto14'),
    celular: needed(validatePhoneNumber, 'texto15'),
    email: needed(validateEmail, 'texto13'),
  });
  const { values } = form;
  useEffect(() => {
    draft = values;
  }, [values]);

  const signUp = async () => {
    if (!form.check()) return;
    const userVisitor = await signUpVisitor({
      autorizacaoContato: { email: values.autorizoEmail, sms: values.autorizoSMS },
      celular: values.celular.replace(/\D/g, ''),
      cpf: values.cpf,
      dataNascimento: isoDate(values.dataNascimento),
      email: values.email,
      nome: `${values.nome.trim()} ${values.sobrenome.trim()}`,
    });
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
      <CheckBox
        label={text('texto10')}
        checked={values.autorizoSMS}
        onChange={(on) => form.set('autorizoSMS', on)}
      />
      <TextField
        {...form.field('email')}
        label={text('texto11')}
        keyboard="email-address"
        autoComplete="email"
      />
      <CheckBox
        label={text('texto12')}
        checked={values.autorizoEmail}
        onChange={(on) => form.set('autorizoEmail', on)}
      />
    </LoginScreen>
  );
}
