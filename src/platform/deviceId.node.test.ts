/*
 * Checks that the id comes from storage after a restart and is made anew once storage is empty.
 */
import { expect, test, vi } from 'vitest';

/**
 * Mocks are moved above the imports, so what they use must be hoisted too.
 */
const stored = vi.hoisted(() => new Map<string, string>());
vi.mock('@react-native-async-storage/async-storage', () => ({
  default: {
    getItem: async (key: string) => stored.get(key) ?? null,
    setItem: async (key: string, value: string) => void stored.set(key, value),
  },
}));
vi.mock('expo-crypto', () => ({
  getRandomBytes: (count: number) => crypto.getRandomValues(new Uint8Array(count)),
}));

/** What the phone calls itself after a start of the app. */
async function start() {
  // Without this the second import would give the same module, which still remembers its id and
  // would not read storage.
  vi.resetModules();
  return (await import('./deviceId')).getDeviceId();
}

test('a phone stays the same device from one start to the next, until the app is installed anew', async () => {
  const id = await start();
  expect(await start()).toBe(id);
  stored.clear();
  expect(await start()).not.toBe(id);
});
