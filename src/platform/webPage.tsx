import { applicationId } from 'expo-application';
import { type ReactNode, useState } from 'react';
import { Linking, Networking } from 'react-native';
import { WebView } from 'react-native-webview';
import { toast } from '#/platform/toast';

type Props = {
  address: string;
  /** What stands there where the page can't: a way to open it outside the app. */
  children: ReactNode;
};

/** Video players refuse to play for somebody who does not say who they are. */
const headers = { Referer: `https://${applicationId}/` };

const isPage = (address: string) => /^(https?|about|data|blob):/i.test(address);

/** Where a page leads out of itself, as a bank's page does to the bank's own app. */
async function openOutside(address: string) {
  // Pages for Chrome write `intent://pay#Intent;scheme=bank;end` for `bank://pay`.
  const [, rest, scheme] = /^intent:(.*?)#Intent;(?:.*;)?scheme=([^;]+)/.exec(address) ?? [];
  try {
    await Linking.openURL(scheme ? `${scheme}:${rest}` : address);
  } catch {
    toast('Não há neste celular um aplicativo que abra este link.');
  }
}

/** What the pages have stored goes when they close, as far as the library can delete it. */
const forgetAtEnd = (page: WebView<object> | null) => () => {
  page?.injectJavaScript('localStorage.clear()');
  page?.clearCache(true);
  Networking.clearCookies(() => {});
};

/** Somebody else's page, inside the app; nothing of the app goes to it, and it finds no cookies of earlier visits. */
export function WebPage({ address, children }: Props): ReactNode {
  const [failed, setFailed] = useState(false);
  if (failed) return children;
  return (
    <WebView
      ref={forgetAtEnd}
      source={{ uri: address, headers }}
      incognito
      startInLoadingState
      mediaPlaybackRequiresUserAction={false}
      allowsFullscreenVideo
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => {
        if (!isPage(url)) openOutside(url);
        return isPage(url);
      }}
      onOpenWindow={({ nativeEvent }) => openOutside(nativeEvent.targetUrl)}
      onError={() => setFailed(true)}
      style={{ flex: 1 }}
    />
  );
}
