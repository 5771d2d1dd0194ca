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
  const { userData, userVisitor, userDataChanged, fromContact } = road;
  const conclude = useLastCode(road);
  const isLast =
    road.isFromRecoverPasswordScreen ||
    road.isFromFirstAccessScreen ||
    (userDataChanged && !userDataChanged.email);
  const confirmEmail = () =>
    navigation.navigate(routesName.emailCodeConfirmation, {
      userVisitor,
      userData,
      userDataChanged,
      fromContact,
    });
  return <CodeConfirmation channel="sms" road={road} onConfirmed={isLast ? conclude : confirmEmail} />;
}
