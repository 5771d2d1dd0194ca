import { StackActions, useNavigation } from '@react-navigation/native';
import { useSteps } from '#/contexts/steps';
import type { CodeParams } from '#/screens/Login/codeChannels';
import { routesName } from '#/utils/routesName';

/** What follows the last code: the new password, or the way back to the screen that edits the contacts. */
export function useAfterLastCode({ userData, userDataChanged, fromContact }: CodeParams) {
  const navigation = useNavigation();
  return (response: { cod: string; auth_token: string }) => {
    if (fromContact && userDataChanged) {
      useSteps.setState({ validationContact: { response, userDataChanged } });
      const { telefones, email } = userDataChanged;
      const screens = [telefones?.length, email].filter(Boolean).length;
      return navigation.dispatch(StackActions.pop(screens));
    }
    navigation.navigate(routesName.createNewPassword, {
      token: response.auth_token,
      userData,
      userDataChanged,
    });
  };
}
