import { keyValue } from './keyValue';
import { randomBytes } from './randomBytes';

const KEY = 'deviceId';
let id: Promise<string> | undefined;

async function readOrMake() {
  const stored = await keyValue.get(KEY);
  if (stored) return stored;
  const made = [...randomBytes(16)].map((byte) => byte.toString(16).padStart(2, '0')).join('');
  await keyValue.set(KEY, made);
  return made;
}

/** Made at random on the first start, and the same for the life of the installation. */
export function getDeviceId(): Promise<string> {
  id ??= readOrMake();
  return id;
}
