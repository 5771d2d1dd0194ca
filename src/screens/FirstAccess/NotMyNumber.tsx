import { StackActions, useNavigation } from '@react-navigation/native';
import { useParams } from '#/contexts/useParams';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { useTexts } from '#/store/useTexts';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

export default function NotMyNumber() {
  const navigation = useNavigation();
  const { hasCredential } = useParams(routesName.notMyNumber);
  const { titulo, conteudo } = useTexts(
    hasCredential ? 'COD_CREDENCIADO_ESTE_NAO_E_MEU_NUMERO' : 'COD_VISITANTE_ESTE_NAO_E_MEU_NUMERO',
  );
  return (
    <LoginScreen
      title={titulo ?? ''}
      subtitle={conteudo}
      continueButton={{
        title: strings.notMyNumber.back,
        onPress: () => navigation.dispatch(StackActions.popTo(routesName.login)),
      }}
    />
  );
}
