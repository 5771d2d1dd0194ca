/*
 * Ends the SMS step for somebody who does not own the number on record, with a text for members or
 * for visitors and a way back to the log-in.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useParams } from '#/contexts/useParams';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { useScreenText } from '#/store/texts';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

export default function NotMyNumber() {
  const navigation = useNavigation();
  const { hasCredential } = useParams(routesName.notMyNumber);
  const { title, text } = useScreenText(
    hasCredential ? 'COD_CREDENCIADO_ESTE_NAO_E_MEU_NUMERO' : 'COD_VISITANTE_ESTE_NAO_E_MEU_NUMERO',
    'general',
  );
  return (
    <LoginScreen
      title={title}
      subtitle={text('texto1')}
      continueButton={{
        title: strings.notMyNumber.back,
        // `popTo` takes the screens above the log-in off the stack, so going back does not return
        // to the abandoned code entry.
        onPress: () => navigation.dispatch(StackActions.popTo(routesName.login)),
      }}
    />
  );
}
