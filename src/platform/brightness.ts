import { restoreSystemBrightnessAsync, setBrightnessAsync } from 'expo-brightness';

/** The brightness of the app's own window, 0 to 1. */
export const brightness = {
  set: (value: number): Promise<void> => setBrightnessAsync(value).catch(() => {}),
  /** Follows the phone's own setting again, also where that adapts to the light. */
  restore: (): Promise<void> => restoreSystemBrightnessAsync().catch(() => {}),
};
