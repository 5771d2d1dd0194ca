import { StackActions, useNavigation } from '@react-navigation/native';
import { useSteps } from '#/contexts/steps';
import { useParams } from '#/contexts/useParams';
import { CodeConfirmation } from '#/screens/Login/CodeConfirmation';
import type { CodeRoad } from '#/screens/Login/codeChannels';
import { routesName } from '#/utils/routesName';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      emailCodeConfirmation: CodeRoad;
    }
  }
}

export default function EmailCodeConfirmation() {
  const navigation = useNavigation();
  const road = useParams(routesName.emailCodeConfirmation);
  const { userData, userDataChanged, fromContact } = road;
  return (
    <CodeConfirmation
      channel="email"
      road={road}
      onConfirmed={(response) => {
        if (fromContact && userDataChanged) {
          // Back to the screen that edits the contacts, below the two that confirmed them.
          useSteps.setState({ validationContact: { response, userDataChanged } });
          return navigation.dispatch(StackActions.pop(2));
        }
        navigation.navigate(routesName.createNewPassword, {
          token: response.auth_token,
          userData,
          userDataChanged,
        });
      }}
    />
  );
}
