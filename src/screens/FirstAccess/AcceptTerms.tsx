import { useNavigation } from '@react-navigation/native';
import { useParams } from '#/contexts/useParams';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { useTexts } from '#/store/useTexts';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

/** A greeting before the password is created. */
export default function AcceptTerms() {
  const navigation = useNavigation();
  const params = useParams(routesName.acceptTerms);
  const { titulo, conteudo } = useTexts(
    params.hasCredential ? 'COD_CREDENCIADO_CRIAR_SENHA' : 'COD_VISITANTE_CRIAR_SENHA',
  );
  return (
    <LoginScreen
      title={`${titulo}${params.username?.split(' ')[0] ?? ''}!`}
      subtitle={conteudo}
      continueButton={{
        title: strings.acceptTerms.createPassword,
        onPress: () => navigation.navigate(routesName.createNewPassword, params),
      }}
      backButton={{
        title: strings.acceptTerms.back,
        onPress: () => navigation.reset({ index: 0, routes: [{ name: routesName.login }] }),
      }}
    />
  );
}
