import { RealmHelper } from '#/database/RealmHelper';
import { keyValue } from '#/platform/keyValue';
import { deletePassingFiles } from '#/platform/passingFiles';
import { abortSessionRequests } from '#/services/call';
import { queryClient } from '#/services/query';
import { emit } from '#/utils/events';
import { personalKeys } from '#/utils/keyStorage';
import { log } from '#/utils/log';

/** Forgets everything about the person that the running app holds in memory. */
export function forgetHere() {
  abortSessionRequests();
  queryClient.clear();
  emit('sessionEnded');
}

/** The same, and deletes the person's settings and files from the device. */
export async function forgetPerson() {
  forgetHere();
  await keyValue.remove(...personalKeys);
  await deletePassingFiles().catch(() => log('Files that passed through the app could not be deleted'));
}

/**
 * The one way out of a session: log-out, the credential on another device, a refused term. Afterwards nothing
 * of the person is left on the device but, encrypted, what it takes to find a payment again that is still on its way,
 * and, readable, the time that an open ticket order still has.
 * Gives false when the records could not be deleted: the person is then still logged in, and must be told.
 */
export async function endSession(): Promise<boolean> {
  abortSessionRequests();
  if (!(await RealmHelper.deleteAll())) return false;
  await forgetPerson();
  return true;
}
