import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { onForeground } from '#/platform/appState';

/**
 * Asks at once, again and again, and whenever the app comes back to the front, while the screen is in front. One
 * question at a time: whoever calls the returned function meanwhile waits for the running one.
 */
export function useRepeated<T>(ask: () => Promise<T>, seconds: number) {
  const latest = useRef(ask);
  useEffect(() => {
    latest.current = ask;
  });
  const running = useRef<Promise<T>>(undefined);
  const [askNow] = useState(() => () => {
    running.current ??= latest.current().finally(() => {
      running.current = undefined;
    });
    return running.current;
  });

  useFocusEffect(
    useCallback(() => {
      let inFront = true;
      let timer: ReturnType<typeof setTimeout>;
      const goOn = async () => {
        clearTimeout(timer);
        await askNow();
        clearTimeout(timer);
        if (inFront) timer = setTimeout(goOn, seconds * 1000);
      };
      goOn();
      const stopListening = onForeground(goOn);
      return () => {
        inFront = false;
        clearTimeout(timer);
        stopListening();
      };
    }, [askNow, seconds]),
  );
  return askNow;
}
