/*
 * Tells somebody who did not accept the terms what that means, in a text chosen by whether they
 * have a credential. The main button leads to the login; the back button gets only a title, so its
 * action is left to `LoginScreen`.
 */
import { useParams } from '#/contexts/useParams';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { useScreenText } from '#/store/texts';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

export default function DontAcceptTerms() {
  const { hasCredential } = useParams(routesName.dontAcceptTerms);
  const { title, text } = useScreenText(
    hasCredential ? 'COD_CREDENCIADO_TERMO_NAO_ACEITO' : 'COD_VISITANTE_TERMO_NAO_ACEITO',
    'general',
  );
  return (
    <LoginScreen
      title={title}
      subtitle={text('texto1')}
      continueButton={{ title: strings.dontAccept.back, onPress: () => showOnly(routesName.login) }}
      backButton={{ title: 'Voltar' }}
    />
  );
}
