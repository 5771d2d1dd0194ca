import { create } from 'zustand';
import { keyValue } from '#/platform/keyValue';
import { dateUtils } from '#/utils/dateUtils';
import { on } from '#/utils/events';
import { keyStorage } from '#/utils/keyStorage';

/** When the member's data last came from the server, as the drawer shows it. */
export const useLastUpdate = create<string>(() => '');

export async function readLastUpdate() {
  useLastUpdate.setState((await keyValue.get(keyStorage.lastUpdate)) ?? '', true);
}

/** The data have just come. */
export async function stampLastUpdate() {
  const stamp = dateUtils.getDate(new Date());
  useLastUpdate.setState(stamp, true);
  await keyValue.set(keyStorage.lastUpdate, stamp);
}

on('sessionEnded', () => useLastUpdate.setState('', true));
