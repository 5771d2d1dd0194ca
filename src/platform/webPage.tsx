import { applicationId } from 'expo-application';
import { type ReactNode, useState } from 'react';
import { WebView } from 'react-native-webview';

type Props = {
  address: string;
  /** What stands there where the page can't: a way to open it outside the app. */
  children: ReactNode;
};

/** Video players refuse to play for somebody who does not say who they are. */
const headers = { Referer: `https://${applicationId}/` };

/** Somebody else's page, inside the app; nothing of the app goes to it, and it finds no cookies of earlier visits. */
export function WebPage({ address, children }: Props): ReactNode {
  const [failed, setFailed] = useState(false);
  if (failed) return children;
  return (
    <WebView
      source={{ uri: address, headers }}
      incognito
      mediaPlaybackRequiresUserAction={false}
      allowsFullscreenVideo
      onError={() => setFailed(true)}
      style={{ flex: 1 }}
    />
  );
}
