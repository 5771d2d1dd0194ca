import { Linking } from 'react-native';

/** The address that opened the app, if one did, and every one that is opened while it runs. */
export function onLink(listener: (address: string) => void): () => void {
  Linking.getInitialURL().then(
    (address) => address && listener(address),
    () => {},
  );
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
