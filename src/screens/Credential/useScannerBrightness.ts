import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { brightness } from '#/platform/brightness';

/** Bright enough for a scanner while the screen is in front. */
export function useScannerBrightness() {
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => brightness.set(0.8), 700);
      return () => {
        clearTimeout(timer);
        brightness.restore();
      };
    }, []),
  );
}
