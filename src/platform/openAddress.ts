import { Linking } from 'react-native';
import { isOpenable } from '#/utils/isOpenable';

/** Opens a page, mail or phone address outside the app. Gives false when nothing on the device opens it. */
export const openAddress = async (address: string): Promise<boolean> => {
  if (!isOpenable(address)) return false;
  return Linking.openURL(address).then(
    () => true,
    () => false,
  );
};
