import { type FileName, remoteFiles } from './remoteFiles';

export type Action = { type: string; payload?: unknown };

const maker =
  <T>(type: string) =>
  (payload: T): Action => ({ type, payload });

export const setShowSnackbarData = maker<boolean>('SET_SHOW_SNACKBAR');
export const setSnackbarContentData = maker<string>('SET_SNACKBAR_CONTENT');

/** What the attachment that asks for a file accepts; an empty list allows all. */
export type PickerFileRules = { tipos: string[]; tiposDeUploads: ('foto' | 'arquivo')[] };

export const setShowPickerFileDialog = maker<boolean>('SET_SHOW_PICKER_FILE_DIALOG');
export const setPickerFileRules = maker<PickerFileRules>('SET_PICKER_FILE_RULE');
export const setPickerFileCallback = maker<(file: any) => void>('SET_PICKER_FILE_CALLBACK');
export const setPickerFileCallbackDeleteItems = maker<(remaining: any[]) => void>(
  'SET_PICKER_FILE_CALLBACK_DELETE_ITEMS',
);

/** Asks for a remote file; its content reaches the store when it comes. */
const loadRequest = (file: FileName) => (): Action => ({ type: `${remoteFiles[file].action}_ASYNC` });

/** The scheduling menu that fits the session. */
export const setBlobMessagesGetScheduleMenuAsyncData = loadRequest('menuOptions');

export const startUpLoads = (Object.keys(remoteFiles) as FileName[])
  .filter((name) => remoteFiles[name].atStart)
  .map(loadRequest);
