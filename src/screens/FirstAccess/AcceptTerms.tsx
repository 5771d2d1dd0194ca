/*
 * Greets somebody by first name and leads on to the choice of a password. Whether they have a
 * credential decides which text is shown. Going back opens the login instead of the screen before.
 */
import { useNavigation } from '@react-navigation/native';
import { useParams } from '#/contexts/useParams';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { useScreenText } from '#/store/texts';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

/** A greeting before the password is created. */
export default function AcceptTerms() {
  const navigation = useNavigation();
  const params = useParams(routesName.acceptTerms);
  const { title, text } = useScreenText(
    params.hasCredential ? 'COD_CREDENCIADO_CRIAR_SENHA' : 'COD_VISITANTE_CRIAR_SENHA',
    'general',
  );
  // Only what stands before the first space is used: "MARIA SILVA" gives "MARIA!" right after the
  // title. Without a name the exclamation mark follows the title directly.
  return (
    <LoginScreen
      title={`${title}${params.username?.split(' ')[0] ?? ''}!`}
      subtitle={text('texto1')}
      continueButton={{
        title: strings.acceptTerms.createPassword,
        // The parameters are passed on unchanged.
        onPress: () => navigation.navigate(routesName.createNewPassword, params),
      }}
      backButton={{ title: strings.acceptTerms.back, onPress: () => showOnly(routesName.login) }}
    />
  );
}
