import { nativeApplicationVersion } from 'expo-application';
import { modelName, osName as system } from 'expo-device';

export const deviceModel: string = modelName ?? 'Android';
export const osName: string = system ?? 'Android';
export const appVersion: string = nativeApplicationVersion ?? '';
