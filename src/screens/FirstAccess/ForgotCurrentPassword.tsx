import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { RadioGroup } from '#/components/form/RadioGroup';
import { TolvTextButton } from '#/components/TolvTextButton';
import { tell } from '#/components/tell';
import { useParams } from '#/contexts/useParams';
import type { Identified } from '#/screens/Login/identifiers';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { authenticationService } from '#/services/authentication';
import { useScreenText } from '#/store/texts';
import { maskEmail, maskPhone } from '#/utils/maskContact';
import { routesName } from '#/utils/routesName';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      forgotCurrentPassword: Identified;
    }
  }
}

/** Refusals after which the questions can't be asked again from here. */
const final = ['COD_TENTATIVAS_EXCEDIDAS', 'COD_ERRO_INTERNO'];

/** Where to send the code that leads to a new password, or to the first one. */
export default function ForgotCurrentPassword() {
  const navigation = useNavigation();
  const identified = useParams(routesName.forgotCurrentPassword);
  const { userData } = identified;
  const { title, text, button } = useScreenText('TELA_LOGIN_ESQUECEU_A_SENHA');
  const [selectedMethod, select] = useState<'sms' | 'email' | null>(null);
  const [closed, setClosed] = useState(false);

  const options = [
    { value: 'sms' as const, label: text('texto2'), contact: maskPhone(userData.celular) },
    { value: 'email' as const, label: text('texto3'), contact: maskEmail(userData.email) },
  ].filter(({ contact }) => contact);

  const sendCode = () => {
    if (!userData.possuiSenha) {
      return navigation.navigate(routesName.termsAndPoliciesLoginAccept, {
        selectedMethod: selectedMethod!,
        isFromFirstAccessScreen: true,
        userVisitor: userData.visitante,
        userData,
      });
    }
    if (selectedMethod === 'email')
      return navigation.navigate(routesName.emailCodeConfirmation, { userData });
    navigation.navigate(routesName.smsCodeConfirmation, { isFromRecoverPasswordScreen: true, userData });
  };

  /** The contacts on record are no longer this person's. */
  const contactsChanged = async () => {
    if (!Number(userData.credencial)) return navigation.navigate(routesName.myContactsChanged, { userData });
    const answer = await authenticationService.recoverAccessListingQuestions({
      query: { credencial: userData.credencial },
    });
    if (answer.kind === 'accepted' && Array.isArray(answer.data)) {
      return navigation.navigate(routesName.identityVerificationDynamicForm, { userData });
    }
    const refusal = answer.kind === 'noAnswer' ? null : (answer.data as { cod?: string } | null);
    setClosed(final.includes(refusal?.cod ?? ''));
    tell(answer);
  };

  return (
    <LoginScreen
      title={userData.possuiSenha ? title : text('texto0')}
      subtitle={text('texto1')}
      continueButton={{ title: button('enviarCodigo'), disabled: !selectedMethod, onPress: sendCode }}
      backButton={{ title: button('voltar') }}
    >
      <RadioGroup
        label={text('texto1')}
        options={options.map(({ value, label, contact }) => ({ value, label: `${label.trim()} ${contact}` }))}
        value={selectedMethod}
        onChange={select}
      />
      <TolvTextButton text={text('texto4')} disabled={closed} onPress={contactsChanged} />
    </LoginScreen>
  );
}
