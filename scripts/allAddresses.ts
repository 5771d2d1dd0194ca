import type { ConfigPlugin } from 'expo/config-plugins';
import { config as settings } from '../src/config.ts';

const { STORE_VERSION_URL, CRASH_REPORT_URL, TABERNIL_OLD_URL, ...servers } = settings;

/** Stops a build that names only some of the real servers: the app would look for the others on the phone itself. */
const withAllAddresses: ConfigPlugin = (config) => {
  const names = Object.keys(servers).map((name) => `EXPO_PUBLIC_${name}`);
  const missing = names.filter((name) => !process.env[name]);
  const isWhole = !missing.length || missing.length === names.length;
  if (isWhole || process.env.EXPO_PUBLIC_SANDBOX_URL) return config;
  throw new Error(`Set these too, or EXPO_PUBLIC_SANDBOX_URL in their place: ${missing.join(', ')}`);
};

export default withAllAddresses;
