/*
 * Records the acceptance with the server before the person may go on. From the contacts form it
 * then simply goes back there; otherwise it opens the screen for the chosen code.
 */
import { useNavigation } from '@react-navigation/native';
import { tell } from '#/contexts/tell';
import { useParams } from '#/contexts/useParams';
import type { CodeParams } from '#/screens/Login/codeChannels';
import { retryOnce } from '#/screens/Login/retryOnce';
import { TermsPage } from '#/screens/Login/TermsPage';
import { authenticationService } from '#/services/authentication';
import { routesName } from '#/utils/routesName';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      termsAndPoliciesLoginAccept: CodeParams & {
        isFromChangeDataUserScreen?: boolean;
        selectedMethod?: 'sms' | 'email';
      };
    }
  }
}

/** The terms of use, to be accepted before a code is sent. */
export default function TermsAcceptance() {
  const navigation = useNavigation();
  const params = useParams(routesName.termsAndPoliciesLoginAccept);
  const { userData, userVisitor, oneCode, selectedMethod } = params;
  const credencial = userData?.credencial || null;

  const accept = async () => {
    // A visitor's id takes precedence, and the other key is sent as an explicit null.
    const body = userVisitor ? { credencial: null, visitante: userVisitor } : { credencial, visitante: null };
    const answer = await retryOnce(() => authenticationService.sync({ body }));
    // An accepted status is not enough: `cod` must also say success. Otherwise the person stays
    // here and can try again.
    if (answer.kind !== 'accepted' || answer.data.cod !== 'COD_SUCESSO') {
      tell(answer);
      return;
    }
    // Going back, rather than navigating on, returns to the form that opened this screen.
    if (params.isFromChangeDataUserScreen) return navigation.goBack();
    // SMS is the way taken when no method was selected.
    const next =
      selectedMethod === 'email' ? routesName.emailCodeConfirmation : routesName.smsCodeConfirmation;
    navigation.navigate(next, { userVisitor, userData, oneCode });
  };

  return (
    <TermsPage
      title="Termos e Políticas"
      hasCredential={!!credencial}
      accept={{ title: 'Aceitar', onPress: accept }}
      backButton={{ title: 'Voltar' }}
    />
  );
}
