import AsyncStorage from '@react-native-async-storage/async-storage';

/**
 * Small settings, readable by anybody who holds the device: nothing that names a person belongs here. An
 * entry that can't be read is absent; one that can't be written is lost.
 */
export const keyValue = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key).catch(() => null),
  set: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value).catch(() => {}),
  remove: (...keys: string[]): Promise<void> => AsyncStorage.multiRemove(keys).catch(() => {}),
};
