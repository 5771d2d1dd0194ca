import { useStore as useZustand } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { RealmHelper } from '#/database/RealmHelper';
import { isMember } from '#/database/schemas';
import { keyValue } from '#/platform/keyValue';
import { operation } from '#/services/call';
import { on } from '#/utils/events';
import { type Action, setShowSnackbarData, setSnackbarContentData } from './actions';
import { fileContent } from './fileContent';
import { type Content, type FileName, remoteFiles } from './remoteFiles';

type State = {
  snackbar: { isVisible: boolean; content: string };
  /** The remote files as they last came; a file that never came is absent, and its built-in content counts. */
  blobMessages: { [N in FileName]?: Content<N> };
  /** Whether the files of earlier starts are back. */
  restored: boolean;
};

const initialState: State = {
  snackbar: { isVisible: false, content: '' },
  blobMessages: {},
  restored: false,
};

const files = Object.entries(remoteFiles) as [FileName, (typeof remoteFiles)[FileName]][];

/** The one field that each action sets. */
const fieldOf: Record<string, ['snackbar' | 'blobMessages', string]> = {
  SET_SHOW_SNACKBAR: ['snackbar', 'isVisible'],
  SET_SNACKBAR_CONTENT: ['snackbar', 'content'],
  ...Object.fromEntries(files.map(([name, { action = name }]) => [action, ['blobMessages', name]])),
};

function reduce(state: State, { type, payload }: Action): State {
  if (type === 'CLEAR_DATA') return { ...initialState, restored: state.restored };
  const field = fieldOf[type];
  if (!field) return state;
  const [slice, name] = field;
  return { ...state, [slice]: { ...state[slice], [name]: payload } };
}

export const store = createStore<State>()(() => initialState);

export const useStore = <T>(selector: (state: State) => T) => useZustand(store, selector);

const STORED = 'root';

/** Takes back what was stored, file by file: one that this version reads differently starts from its built-in content. */
export async function restore() {
  let held: Record<string, unknown> | null = null;
  try {
    held = JSON.parse((await keyValue.get(STORED)) || 'null');
  } catch {}
  const kept = files
    .map(([name]) => [name, fileContent(name, held?.[name])] as const)
    .filter(([, content]) => content);
  store.setState(({ blobMessages }) => ({
    blobMessages: { ...Object.fromEntries(kept), ...blobMessages },
    restored: true,
  }));
}
restore();

/** Several files come at a start; they are written once, when the last has come. */
let writing: ReturnType<typeof setTimeout>;
store.subscribe(({ blobMessages }, before) => {
  // Not before the stored files were read: new ones would overwrite the rest.
  if (!before.restored || blobMessages === before.blobMessages) return;
  clearTimeout(writing);
  writing = setTimeout(() => keyValue.set(STORED, JSON.stringify(store.getState().blobMessages)), 500);
});

export function dispatch(action: Action) {
  store.setState((state) => reduce(state, action));
  const requested = files.find(([name, file]) => `${file.action ?? name}_ASYNC` === action.type)?.[0];
  if (requested === 'menuOptions') scheduleMenu().then(refresh);
  else if (requested) refresh(requested);
}

/** Members and visitors have different scheduling menus. */
export async function scheduleMenu() {
  return isMember(await RealmHelper.getSession()) ? 'menuOptions' : 'menuVisitorOptions';
}

const onTheirWay = new Map<FileName, Promise<any>>();

/** Fetches a file into the store. Gives null, and leaves the store as it is, when the file did not come. */
export function refresh<N extends FileName>(name: N): Promise<Content<N> | null> {
  const running = onTheirWay.get(name) ?? fetchFile(name).finally(() => onTheirWay.delete(name));
  onTheirWay.set(name, running);
  return running;
}

async function fetchFile(name: FileName) {
  const { path, action = name } = remoteFiles[name];
  const answer = await operation('static', `GET lusquena/static/${path}`)();
  const content = answer.kind === 'accepted' ? fileContent(name, answer.data) : undefined;
  if (!content) return null;
  // The same content again would only be drawn and written again.
  if (JSON.stringify(content) !== JSON.stringify(store.getState().blobMessages[name]))
    dispatch({ type: action, payload: content });
  return content;
}

on('offline', () => {
  dispatch(setSnackbarContentData('Ops, você está offline! Verifique sua conexão'));
  dispatch(setShowSnackbarData(true));
});
