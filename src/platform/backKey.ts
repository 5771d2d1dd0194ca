import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** Handles the back key while mounted. The newest handler is asked first, and the next one only if it gives false. */
export function useBackKey(handler: () => boolean): void {
  const ask = useEffectEvent(handler);
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => ask());
    return () => subscription.remove();
  }, []);
}
