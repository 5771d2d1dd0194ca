/*
 * Registers a visitor with a name and a mobile number, then sends the person on to confirm that
 * number by SMS. The CPF comes from the route parameters, which travel on to the next screen along
 * with the new visitor number. `SmsVerification` can return here when the number was mistyped, so
 * submitting more than once is a normal case.
 */
import { useNavigation } from '@react-navigation/native';
import { TextField } from '#/components/form/TextField';
import { RichText } from '#/components/RichText';
import { useParams } from '#/contexts/useParams';
import { signUpVisitor } from '#/screens/FirstAccess/signUpVisitor';
import { useSignUpForm } from '#/screens/FirstAccess/useSignUpForm';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { useScreenText } from '#/store/texts';
import { masks } from '#/utils/mask';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';
import { wrongPhone } from '#/utils/wrongPhone';

const required = '*Campo obrigatório';

/** The sign-up of a visitor who came from the first access (`Identify`): a name and a mobile number. */
export default function RegisterVisitor() {
  const navigation = useNavigation();
  const params = useParams(routesName.registerVisitor);
  const { text } = useScreenText('TELA_CADASTRO_VISITANTE');
  const form = useSignUpForm(
    params.cpf ?? '',
    { nome: '', celular: '' },
    {
      nome: (name) => (name.trim() ? undefined : required),
      // The length counts the characters of the mask: the eleven digits of 11987654321 reach 15
      // with the four that the mask adds, while 119876 stays too short.
      celular: (phone) => {
        if (!phone) return required;
        if (phone.length < 15) return wrongPhone;
      },
    },
  );

  const signUp = async () => {
    if (!form.check()) return;
    const { nome, celular } = form.values;
    const visitorId = await signUpVisitor({
      nome,
      cpf: params.cpf ?? '',
      celular: celular.replace(/\D/g, ''),
    });
    if (!visitorId) return;
    // The order matters: the values after the spread replace older ones in `params`. With both
    // flags false, the next screen addresses the code to `visitorId`, leads to the terms before
    // the password, and lets a wrong number be corrected here.
    navigation.navigate(routesName.smsVerification, {
      ...params,
      hasCredential: false,
      hasPassword: false,
      visitorId,
    });
  };

  return (
    <LoginScreen
      title={text('texto1')}
      continueButton={{ title: strings.registerVisitor.continue, onPress: signUp }}
      backButton={{ title: 'Voltar' }}
    >
      <TextField {...form.field('nome')} label={strings.registerVisitor.hintName} autoComplete="name" />
      <TextField
        {...form.field('celular')}
        label={strings.registerVisitor.hintPhoneNumber}
        mask={masks.mobile}
        autoComplete="tel-national"
      />
      <RichText>{text('texto2')}</RichText>
    </LoginScreen>
  );
}
