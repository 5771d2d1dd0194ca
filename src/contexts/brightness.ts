import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { brightness } from '#/platform/brightness';
import { keyValue } from '#/platform/keyValue';
import { keyStorage } from '#/utils/keyStorage';

/** Gives back the brightness that the app started with, after a screen raised it. */
export async function restoreBrightness() {
  const stored = await keyValue.get(keyStorage.brightnessValue);
  if (stored) await brightness.set(Number(stored));
}

/** Bright enough for a scanner while the screen is in front. */
export function useScannerBrightness() {
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => brightness.set(0.8), 700);
      return () => {
        clearTimeout(timer);
        restoreBrightness();
      };
    }, []),
  );
}
