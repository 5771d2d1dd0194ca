import { useNavigation } from '@react-navigation/native';
import { useParams } from '#/contexts/useParams';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { useScreenText } from '#/store/texts';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

export default function DontAcceptTerms() {
  const navigation = useNavigation();
  const { hasCredential } = useParams(routesName.dontAcceptTerms);
  const { title, text } = useScreenText(
    hasCredential ? 'COD_CREDENCIADO_TERMO_NAO_ACEITO' : 'COD_VISITANTE_TERMO_NAO_ACEITO',
    'general',
  );
  return (
    <LoginScreen
      title={title}
      subtitle={text('texto1')}
      continueButton={{
        title: strings.dontAccept.back,
        onPress: () => navigation.reset({ index: 0, routes: [{ name: routesName.login }] }),
      }}
      backButton={{ title: 'Voltar' }}
    />
  );
}
