import { type FileName, remoteFiles } from './remoteFiles';

export type Action = { type: string; payload?: unknown };

const maker =
  <T>(type: string) =>
  (payload: T): Action => ({ type, payload });

export const setShowSnackbarData = maker<boolean>('SET_SHOW_SNACKBAR');
export const setSnackbarContentData = maker<string>('SET_SNACKBAR_CONTENT');

/** Asks for a remote file; its content reaches the store when it comes. */
const loadRequest = (file: FileName) => (): Action => ({ type: `${remoteFiles[file].action ?? file}_ASYNC` });

/** The scheduling menu that fits the session. */
export const setBlobMessagesGetScheduleMenuAsyncData = loadRequest('menuOptions');

export const startUpLoads = (Object.keys(remoteFiles) as FileName[])
  .filter((name) => remoteFiles[name].atStart)
  .map(loadRequest);
