import { createElement, useEffect, useMemo, useRef } from 'react';
import { seatMapPage } from '#/platform/seatMapPage';
import type { SeatMap as native } from './seatMap';

/** In a sandboxed frame: its script reaches neither the app nor what the browser stores for the app. */
export const SeatMap: typeof native = ({ drawing, width, paints, onPress, onUnreadable }) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const srcDoc = useMemo(() => seatMapPage(drawing, width), [drawing, width]);
  const message = JSON.stringify(paints);
  const paint = () => frame.current?.contentWindow?.postMessage(message, '*');
  // biome-ignore lint/correctness/useExhaustiveDependencies: the message is all that it sends
  useEffect(() => void paint(), [message]);
  useEffect(() => {
    const listen = ({ source, data }: MessageEvent) => {
      if (!source || source !== frame.current?.contentWindow) return;
      // Keys that are pressed in the frame stay there.
      if (data === null)
        document.body.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
      else if (data) onPress(String(data));
      else onUnreadable();
    };
    addEventListener('message', listen);
    return () => removeEventListener('message', listen);
  }, [onPress, onUnreadable]);
  return createElement('iframe', {
    ref: frame,
    srcDoc,
    sandbox: 'allow-scripts',
    title: 'Mapa de assentos',
    onLoad: paint,
    style: { flex: 1, width: '100%', border: 0 },
  });
};
