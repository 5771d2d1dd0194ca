import { useNavigation } from '@react-navigation/native';
import { useParams } from '#/contexts/useParams';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { useTexts } from '#/store/useTexts';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

export default function DontAcceptTerms() {
  const navigation = useNavigation();
  const { hasCredential } = useParams(routesName.dontAcceptTerms);
  const { titulo, conteudo } = useTexts(
    hasCredential ? 'COD_CREDENCIADO_TERMO_NAO_ACEITO' : 'COD_VISITANTE_TERMO_NAO_ACEITO',
  );
  return (
    <LoginScreen
      title={titulo ?? ''}
      subtitle={conteudo}
      continueButton={{
        title: strings.dontAccept.back,
        onPress: () => navigation.reset({ index: 0, routes: [{ name: routesName.login }] }),
      }}
      backButton={{ title: 'Voltar' }}
    />
  );
}
