import type { deletePassingFiles as native } from './passingFiles';

/** The browser keeps picked files in memory, not on the disk. */
export const deletePassingFiles: typeof native = async () => {};
