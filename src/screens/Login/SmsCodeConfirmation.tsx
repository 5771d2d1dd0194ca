import { useNavigation } from '@react-navigation/native';
import { useParams } from '#/contexts/useParams';
import { CodeConfirmation } from '#/screens/Login/CodeConfirmation';
import type { CodeRoad } from '#/screens/Login/codeChannels';
import { useLastCode } from '#/screens/Login/useLastCode';
import { routesName } from '#/utils/routesName';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      smsCodeConfirmation: CodeRoad;
    }
  }
}

export default function SmsCodeConfirmation() {
  const navigation = useNavigation();
  const road = useParams(routesName.smsCodeConfirmation);
  const conclude = useLastCode(road);
  const isLast =
    road.isFromRecoverPasswordScreen ||
    road.isFromFirstAccessScreen ||
    (road.userDataChanged && !road.userDataChanged.email);
  const confirmEmail = () => navigation.navigate(routesName.emailCodeConfirmation, road);
  return <CodeConfirmation channel="sms" road={road} onConfirmed={isLast ? conclude : confirmEmail} />;
}
