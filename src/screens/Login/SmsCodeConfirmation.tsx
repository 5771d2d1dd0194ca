/*
 * Runs the code screen on the SMS channel, then either concludes or asks for the e-mail code with
 * the same params.
 */
import { useNavigation } from '@react-navigation/native';
import { useParams } from '#/contexts/useParams';
import { CodeConfirmation } from '#/screens/Login/CodeConfirmation';
import { useAfterLastCode } from '#/screens/Login/useAfterLastCode';
import { routesName } from '#/utils/routesName';

export default function SmsCodeConfirmation() {
  const navigation = useNavigation();
  const params = useParams(routesName.smsCodeConfirmation);
  const conclude = useAfterLastCode(params);
  // A change of the number alone ends here; a change that includes an e-mail goes on, unless
  // `oneCode` is set.
  const isLast = params.oneCode || (params.userDataChanged && !params.userDataChanged.email);
  const confirmEmail = () => navigation.navigate(routesName.emailCodeConfirmation, params);
  return <CodeConfirmation channel="sms" params={params} onConfirmed={isLast ? conclude : confirmEmail} />;
}
