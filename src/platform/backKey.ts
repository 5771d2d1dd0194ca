import { useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';

/** Runs while the component is there; the newest handler is asked first, and one that gives true ends it. */
export function useBackKey(handler: () => boolean): void {
  const latest = useRef(handler);
  useEffect(() => {
    latest.current = handler;
  });
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => latest.current());
    return () => subscription.remove();
  }, []);
}
