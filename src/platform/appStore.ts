import { BackHandler, Linking } from 'react-native';

export const hasAppStore: boolean = true;

/** The store's page first, then the app closes, so that the update finds it closed. */
export async function openStoreAndClose(storeUrl: string): Promise<void> {
  await Linking.openURL(storeUrl).catch(() => {});
  BackHandler.exitApp();
}
