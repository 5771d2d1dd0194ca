import { useNavigation } from '@react-navigation/native';
import { useParams } from '#/contexts/useParams';
import { CodeConfirmation } from '#/screens/Login/CodeConfirmation';
import type { CodeRoad } from '#/screens/Login/codeChannels';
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
  const leadsToPassword = road.isFromRecoverPasswordScreen || road.isFromFirstAccessScreen;
  return (
    <CodeConfirmation
      channel="sms"
      road={road}
      onConfirmed={({ auth_token: token }) =>
        leadsToPassword
          ? navigation.navigate(routesName.createNewPassword, { token, userData })
          : navigation.navigate(routesName.emailCodeConfirmation, {
              userVisitor,
              userData,
              userDataChanged,
              fromContact,
            })
      }
    />
  );
}
