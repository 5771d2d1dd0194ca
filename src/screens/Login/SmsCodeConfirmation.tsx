import { useNavigation } from '@react-navigation/native';
import { useParams } from '#/contexts/useParams';
import { CodeConfirmation } from '#/screens/Login/CodeConfirmation';
import { useLastCode } from '#/screens/Login/useLastCode';
import { routesName } from '#/utils/routesName';

export default function SmsCodeConfirmation() {
  const navigation = useNavigation();
  const road = useParams(routesName.smsCodeConfirmation);
  const conclude = useLastCode(road);
  const isLast = road.oneCode || (road.userDataChanged && !road.userDataChanged.email);
  const confirmEmail = () => navigation.navigate(routesName.emailCodeConfirmation, road);
  return <CodeConfirmation channel="sms" road={road} onConfirmed={isLast ? conclude : confirmEmail} />;
}
