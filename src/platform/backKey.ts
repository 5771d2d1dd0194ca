import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** Runs while the component is there; the newest handler is asked first, and one that gives true ends it. */
export function useBackKey(handler: () => boolean): void {
  const ask = useEffectEvent(handler);
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => ask());
    return () => subscription.remove();
  }, []);
}
