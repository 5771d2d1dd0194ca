import { RealmHelper } from '#/database/RealmHelper';
import { appVersion } from '#/platform/device';
import { keyValue } from '#/platform/keyValue';
import { keyStorage } from '#/utils/keyStorage';
import { routesName } from '#/utils/routesName';

/** Where a start leads: to the welcome screen, or on with the stored session. */
export async function whereToStart() {
  const lastVersion = await keyValue.get(keyStorage.versionNumber);
  if (lastVersion !== appVersion) await keyValue.set(keyStorage.versionNumber, appVersion);
  if (!lastVersion) return routesName.welcome;
  const session = await RealmHelper.getSession();
  if (!session?.token) return routesName.welcome;
  // The home page greets by name: the records are read while the opening picture stands.
  RealmHelper.getCredentialList();
  return routesName.drawerNavigation;
}
