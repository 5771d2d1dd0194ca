import { RealmHelper } from '#/database/RealmHelper';
import { brightness } from '#/platform/brightness';
import { appVersion } from '#/platform/device';
import { keyValue } from '#/platform/keyValue';
import { keyStorage } from '#/utils/keyStorage';
import { routesName } from '#/utils/routesName';

/** The brightness that screens which raise it give back. */
export async function rememberBrightness() {
  const value = await brightness.get();
  if (value !== null) await keyValue.set(keyStorage.brightnessValue, value.toFixed(1));
}

/** Where a start leads: to the welcome screen, or on with the stored session. */
export async function whereToStart() {
  const lastVersion = await keyValue.get(keyStorage.versionNumber);
  if (lastVersion !== appVersion) await keyValue.set(keyStorage.versionNumber, appVersion);
  if (!lastVersion) return routesName.welcome;
  const session = await RealmHelper.getSession();
  return session?.token ? routesName.drawerNavigation : routesName.welcome;
}
