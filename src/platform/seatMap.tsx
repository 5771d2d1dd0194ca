import { useEffect, useMemo, useRef } from 'react';
import { WebView } from 'react-native-webview';
import { type Paint, seatMapPage } from '#/platform/seatMapPage';

type Props = {
  /** The venue's drawing, as an SVG text. */
  drawing: string;
  /** How wide it is drawn; what does not fit is reached by moving it. */
  width: number;
  paints: Paint[];
  /** A seat was touched, whatever its colour. */
  onPress: (id: string) => void;
  /** The drawing is broken: nothing of it shows. */
  onUnreadable: () => void;
};

/** A drawing with seats to touch, in a page that knows nothing else of the app. */
export function SeatMap({ drawing, width, paints, onPress, onUnreadable }: Props) {
  const view = useRef<WebView<object>>(null);
  const html = useMemo(() => seatMapPage(drawing, width), [drawing, width]);
  const message = JSON.stringify(JSON.stringify(paints));
  const paint = `window.postMessage(${message}, '*'); true;`;
  useEffect(() => {
    view.current?.injectJavaScript(paint);
  }, [paint]);
  return (
    <WebView
      ref={view}
      source={{ html }}
      onLoadEnd={() => view.current?.injectJavaScript(paint)}
      onMessage={({ nativeEvent: { data } }) => (data ? onPress(data) : onUnreadable())}
      // Nothing in the drawing leads anywhere.
      onShouldStartLoadWithRequest={({ url }) => url.startsWith('about:')}
      setSupportMultipleWindows={false}
      nestedScrollEnabled
      style={{ flex: 1 }}
    />
  );
}
