/*
 * Asks for consent to the terms after the SMS code and before the first password. The acceptance
 * is sent with the token of the confirmed code, and the parameters go on unchanged because the
 * password screen needs them too.
 */
import { useNavigation } from '@react-navigation/native';
import { useParams } from '#/contexts/useParams';
import { toast } from '#/platform/toast';
import { retryOnce } from '#/screens/Login/retryOnce';
import { TermsPage } from '#/screens/Login/TermsPage';
import { authenticationService } from '#/services/authentication';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

export default function Terms() {
  const navigation = useNavigation();
  const params = useParams(routesName.terms);
  const { hasCredential, credential, visitorId, token } = params;

  const accept = async () => {
    const body = hasCredential ? { credencial: credential } : { visitante: visitorId };
    // The request is wrapped in a function so that `retryOnce` can start it itself.
    const answer = await retryOnce(() => authenticationService.sync({ body, token }));
    // Both checks are needed, as an accepted answer can still carry another `cod`. On failure the
    // person stays here and can press again.
    if (answer.kind !== 'accepted' || answer.data.cod !== 'COD_SUCESSO') {
      return toast(strings.requestError.unavailableService);
    }
    navigation.navigate(routesName.createNewPassword, params);
  };

  return (
    <TermsPage
      title="Termos e políticas"
      hasCredential={hasCredential}
      accept={{ title: strings.terms.accept, onPress: accept }}
      backButton={{
        title: strings.terms.dontAccept,
        onPress: () => navigation.navigate(routesName.dontAcceptTerms, params),
      }}
    />
  );
}
