import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { brand, designName, modelName, osVersion, platformApiLevel, osName as system } from 'expo-device';

export const deviceModel: string = modelName ?? 'Android';
export const osName: string = system ?? 'Android';
export const appVersion: string = nativeApplicationVersion ?? '';

/** What tells one kind of phone from another, for whoever looks into a failure. */
export const deviceDetails = {
  systemVersion: osVersion ?? '',
  buildNumber: nativeBuildVersion ?? '',
  apiLevel: String(platformApiLevel ?? ''),
  brand: brand ?? '',
  deviceId: designName ?? '',
};
