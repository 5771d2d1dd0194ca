/*
 * Confirms the person's phone with an SMS code and adds the resulting token to the route
 * parameters. Whoever has a password goes straight to replacing it; anybody else accepts the terms
 * first. A person who disowns the number is led either to an explanation or back to the
 * registration.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { TolvTextButton } from '#/components/TolvTextButton';
import { useParams } from '#/contexts/useParams';
import { CodeConfirmation } from '#/screens/Login/CodeConfirmation';
import { useScreenText } from '#/store/texts';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

export default function SmsVerification() {
  const navigation = useNavigation();
  const params = useParams(routesName.smsVerification);
  const { hasCredential, hasPassword, credential, visitorId, origin } = params;
  const creating = origin === 'createPassword';
  // The suffix marks a person whose state differs from the button they came by: somebody who wants
  // to create a password but has one gets `TELA_ENVIO_SMS_ESQUECI_SENHA_FLUXO_CADASTRO`.
  const { title, text } = useScreenText(
    hasPassword
      ? `TELA_ENVIO_SMS_ESQUECI_SENHA${creating ? '_FLUXO_CADASTRO' : ''}`
      : `TELA_ENVIO_SMS_CADASTRA_SENHA${creating ? '' : '_FLUXO_ESQUECI'}`,
  );
  // With a credential or a password the number belongs to an account in use, which is not to be
  // changed from here.
  const tellWrongNumber = () => {
    if (hasCredential || hasPassword) return navigation.navigate(routesName.notMyNumber, params);
    // The registration has never been used: a new one can correct a mistyped number.
    navigation.dispatch(StackActions.popTo(routesName.registerVisitor, params));
  };
  return (
    <CodeConfirmation
      channel="sms"
      heading={{ title, lead: text('texto1'), sending: 'Estamos te enviando um SMS de confirmação!' }}
      params={{ userData: hasCredential ? { credencial: credential } : { visitante: visitorId } }}
      onConfirmed={({ auth_token: token }) =>
        navigation.navigate(hasPassword ? routesName.createNewPassword : routesName.terms, {
          ...params,
          token,
        })
      }
    >
      <TolvTextButton text={strings.smsVerification.notNumber} onPress={tellWrongNumber} />
    </CodeConfirmation>
  );
}
