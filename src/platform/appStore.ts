import { BackHandler, Linking } from 'react-native';

/** Where newer versions of the app come from. */
export const appStore = {
  exists: true,
  /** The store's page first, then the app closes, so that the update finds it closed. */
  openAndClose: async (storeUrl: string): Promise<void> => {
    await Linking.openURL(storeUrl).catch(() => {});
    BackHandler.exitApp();
  },
};
