import { StackActions, useNavigation } from '@react-navigation/native';
import { CheckBox } from '#/components/form/CheckBox';
import { TextField } from '#/components/form/TextField';
import { useForm } from '#/components/form/useForm';
import { TolvTextButton } from '#/components/TolvTextButton';
import { useParams } from '#/contexts/useParams';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import type { Identification } from '#/services/authentication';
import { useScreenText } from '#/store/texts';
import { phoneMask } from '#/utils/mask';
import { routesName } from '#/utils/routesName';
import { validateEmail, validatePhoneNumber } from '#/utils/validations';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      changeDataUser: { userData: Identification };
    }
  }
}

/** New contacts for somebody who proved who they are; two codes confirm them. */
export default function ChangeContacts() {
  const navigation = useNavigation();
  const { userData } = useParams(routesName.changeDataUser);
  const { title, text, button } = useScreenText('TELA_ALTERACAO_DOS_CONTATOS');
  const form = useForm(
    { celular: '', email: '', autorizoSMS: false, autorizoEmail: false, aceitoTermo: false },
    {
      celular: (value) =>
        !value.trim() ? text('texto10') : validatePhoneNumber(value) ? undefined : text('texto9'),
      email: (value) => (!value.trim() ? text('texto10') : validateEmail(value) ? undefined : text('texto8')),
      aceitoTermo: (accepted) => (accepted ? undefined : text('texto10')),
    },
  );
  const { celular, email, autorizoSMS, autorizoEmail, aceitoTermo } = form.values;

  const goOn = () => {
    if (!form.check()) return;
    const userDataChanged = {
      autorizacaoContato: {
        canalAtualizacao: 'MOBILE',
        dataAtualizacao: new Date().toISOString(),
        email: autorizoEmail,
        push: true,
        sms: autorizoSMS,
      },
      email,
      telefones: [{ numero: celular.replace(/\D/g, ''), tipo: 'CELULAR' }],
    };
    navigation.navigate(routesName.smsCodeConfirmation, { userData, userDataChanged });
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
      continueButton={{ title: button('confirmar'), disabled: !form.valid, onPress: goOn }}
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
      <CheckBox label={text('texto3')} checked={autorizoSMS} onChange={(on) => form.set('autorizoSMS', on)} />
      <TextField
        {...form.field('email')}
        label={text('texto4')}
        keyboard="email-address"
        autoComplete="email"
      />
      <CheckBox
        label={text('texto5')}
        checked={autorizoEmail}
        onChange={(on) => form.set('autorizoEmail', on)}
      />
      <CheckBox label={text('texto6')} checked={aceitoTermo} onChange={(on) => form.set('aceitoTermo', on)}>
        <TolvTextButton text={text('texto7')} onPress={readTerms} />
      </CheckBox>
    </LoginScreen>
  );
}
