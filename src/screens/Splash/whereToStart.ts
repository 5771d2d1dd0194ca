import { RealmHelper } from '#/database/RealmHelper';
import { appVersion } from '#/platform/device';
import { keyValue } from '#/platform/keyValue';
import { keyStorage } from '#/utils/keyStorage';
import { routesName } from '#/utils/routesName';

/** The first screen: the home page if a session is stored, else the welcome screen. */
export async function whereToStart() {
  const lastVersion = await keyValue.get(keyStorage.versionNumber);
  if (lastVersion !== appVersion) {
    // What another version was in the middle of may have another form.
    if (lastVersion)
      for (const table of ['Work', 'WorkFile'] as const) await RealmHelper.changeList(table, () => []);
    await keyValue.set(keyStorage.versionNumber, appVersion);
  }
  if (!lastVersion) return routesName.welcome;
  const session = await RealmHelper.getSession();
  if (!session?.token) return routesName.welcome;
  // The home page will need the records for its greeting: reading them now saves time.
  RealmHelper.getCredentialList();
  return routesName.drawerNavigation;
}
