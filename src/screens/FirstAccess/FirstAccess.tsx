/*
 * Shows the introduction to a first access and then opens the identification with the same route
 * parameters, unchanged. The back button gets only a title, so its action is left to
 * `LoginScreen`.
 */
import { useNavigation } from '@react-navigation/native';
import { useParams } from '#/contexts/useParams';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { useScreenText } from '#/store/texts';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

/** Tells what is needed for a first access. */
export default function FirstAccess() {
  const navigation = useNavigation();
  const params = useParams(routesName.firstAccess);
  const { title, text } = useScreenText('TELA_LOGIN_PRIMEIRO_ACESSO');
  return (
    <LoginScreen
      title={title}
      subtitle={text('texto1')}
      continueButton={{
        title: strings.firstAccess.continue,
        onPress: () => navigation.navigate(routesName.identify, params),
      }}
      backButton={{ title: 'Voltar' }}
    />
  );
}
