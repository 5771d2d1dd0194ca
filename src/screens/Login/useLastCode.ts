import { StackActions, useNavigation } from '@react-navigation/native';
import { useSteps } from '#/contexts/steps';
import type { CodeRoad } from '#/screens/Login/codeChannels';
import { routesName } from '#/utils/routesName';

/** What follows the last code of a road: a password, or the screen that edits the contacts and waits for them. */
export function useLastCode({ userData, userDataChanged, fromContact }: CodeRoad) {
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
