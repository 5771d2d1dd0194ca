/*
 * Offers the masked phone and e-mail on record as ways to receive a code, and `sendCode` opens the
 * next screen for the one chosen. Whoever can't use them takes `contactsChanged`, which leads to a
 * new registration, to the screen for changed contacts or to the security questions. With no
 * contact at all, that way becomes the main button. A final refusal is kept in `closed`, which
 * blocks this way but not the sending of a code.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { RadioGroup } from '#/components/form/RadioGroup';
import { useForm } from '#/components/form/useForm';
import { RichText } from '#/components/RichText';
import { TolvTextButton } from '#/components/TolvTextButton';
import { tell } from '#/contexts/tell';
import { useParams } from '#/contexts/useParams';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { authenticationService } from '#/services/authentication';
import { explain } from '#/store/explain';
import { useScreenText } from '#/store/texts';
import { maskEmail, maskPhone } from '#/utils/maskContact';
import { routesName } from '#/utils/routesName';

/** After these refusals the security questions can't be asked again. */
const final = ['COD_TENTATIVAS_EXCEDIDAS', 'COD_ERRO_INTERNO'];

const unreachable =
  'O seu cadastro não tem celular nem e-mail para receber um código. Vamos confirmar de outro jeito que é você.';

/** Where should the code go that leads to a new password, or to the first one? */
export default function ForgotCurrentPassword() {
  const navigation = useNavigation();
  const { userData } = useParams(routesName.forgotCurrentPassword);
  const { title, text, button } = useScreenText('TELA_LOGIN_ESQUECEU_A_SENHA');
  // Empty as long as the questions may still be asked. Afterwards it holds the text of the final
  // refusal, which is shown and also disables the button for `contactsChanged`.
  const [closed, setClosed] = useState('');
  const form = useForm(
    { way: undefined as 'sms' | 'email' | undefined },
    { way: (way) => (way ? undefined : 'Escolha uma das opções para continuar.') },
  );

  const phone = maskPhone(userData.celular);
  const email = maskEmail(userData.email);
  // A contact that gives no masked text is left out, so there may be two options, one or none.
  const options = [
    ...(phone ? [{ value: 'sms' as const, label: `${text('texto2').trim()} ${phone}` }] : []),
    ...(email ? [{ value: 'email' as const, label: `${text('texto3').trim()} ${email}` }] : []),
  ];

  const sendCode = () => {
    if (!form.check()) return;
    const { way } = form.values;
    // Without a password the terms have to be accepted first, so the chosen way goes along to that
    // screen. It can't be undefined here, because the check above refuses a form without a choice.
    if (!userData.possuiSenha) {
      return navigation.navigate(routesName.termsAndPoliciesLoginAccept, {
        selectedMethod: way!,
        oneCode: true,
        userVisitor: userData.visitante,
        userData,
      });
    }
    if (way === 'email') return navigation.navigate(routesName.emailCodeConfirmation, { userData });
    navigation.navigate(routesName.smsCodeConfirmation, { oneCode: true, userData });
  };

  /** A visitor without a password has never used the registration: a new one can correct mistyped contacts. */
  const canSignUpAgain = !userData.credencial && !userData.possuiSenha && !!userData.cpf;

  /** Called when the contacts on record are not the person's own, or there are none. */
  const contactsChanged = async () => {
    // This has to come before the next test: whoever can sign up again has no credential either
    // and would otherwise end up at the changed contacts.
    if (canSignUpAgain)
      return navigation.navigate(routesName.newUserRegistration, { userCPF: userData.cpf! });
    // The questions are asked for by credential number, so people without one take another way.
    if (!userData.credencial) return navigation.navigate(routesName.myContactsChanged, { userData });
    const answer = await authenticationService.recoverAccessListingQuestions({
      query: { credencial: userData.credencial },
    });
    if (answer.kind === 'accepted') {
      return navigation.navigate(routesName.identityVerificationDynamicForm, { userData });
    }
    // Only a refusal with one of the two final codes closes this way. After any other failure the
    // button stays usable for another try.
    const isFinal = answer.kind === 'refused' && final.includes(answer.cod ?? '');
    // The text is kept on the screen, in addition to the message that `tell` gives for every
    // failure.
    if (isFinal) setClosed((await explain(answer)).messageDescription);
    tell(answer);
  };

  // Decides which action the main button has: sending the code, or `contactsChanged` when there is
  // nowhere to send it.
  const isReachable = options.length > 0;
  return (
    <LoginScreen
      title={userData.possuiSenha ? title : text('texto0')}
      subtitle={isReachable ? text('texto1') : unreachable}
      continueButton={
        isReachable
          ? { title: button('enviarCodigo'), onPress: sendCode }
          : { title: 'Continuar', disabled: !!closed, onPress: contactsChanged }
      }
      backButton={{ title: button('voltar') }}
    >
      {isReachable && (
        <>
          <RadioGroup {...form.choice('way')} label={text('texto1')} options={options} />
          <TolvTextButton
            text={canSignUpAgain ? 'Corrigir meus contatos' : text('texto4')}
            disabled={!!closed}
            onPress={contactsChanged}
          />
        </>
      )}
      {!!closed && <RichText>{closed}</RichText>}
    </LoginScreen>
  );
}
