import { type ReactNode, useState } from 'react';
import { WebView } from 'react-native-webview';

type Props = {
  address: string;
  /** What stands there where the page can't: a way to open it outside the app. */
  children: ReactNode;
};

/** Somebody else's page, inside the app; nothing of the app goes to it. */
export function WebPage({ address, children }: Props): ReactNode {
  const [failed, setFailed] = useState(false);
  if (failed) return children;
  return <WebView source={{ uri: address }} onError={() => setFailed(true)} style={{ flex: 1 }} />;
}
