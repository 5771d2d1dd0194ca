import { getBrightnessAsync, setBrightnessAsync } from 'expo-brightness';

/** The brightness of the app's own window, 0 to 1; null where it can't be read. */
export const brightness = {
  get: (): Promise<number | null> => getBrightnessAsync().catch(() => null),
  set: (value: number): Promise<void> => setBrightnessAsync(value).catch(() => {}),
};
