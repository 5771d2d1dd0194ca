/*
 * Describes the device by its browser and the package's version; the other details stay empty.
 */
import { version } from '../../package.json';
import type { deviceDetails as native } from './device';

/**
 * Chrome names Safari too, but later, and the first match counts.
 */
const browser = /(Edg|Firefox|Chrome|Safari)\//.exec(navigator.userAgent)?.[1] ?? 'Navegador';

export const deviceModel: string = browser;
export const osName: string = 'Web';
export const appVersion: string = version;
export const deviceDetails: typeof native = {
  systemVersion: '',
  buildNumber: '',
  apiLevel: '',
  brand: '',
  deviceId: '',
};
