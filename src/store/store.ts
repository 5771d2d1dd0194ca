import { useSyncExternalStore } from 'react';
import { useStore as useZustand } from 'zustand';
import { type PersistStorage, persist } from 'zustand/middleware';
import { createStore } from 'zustand/vanilla';
import { RealmHelper } from '#/database/RealmHelper';
import { isMember } from '#/database/schemas';
import { keyValue } from '#/platform/keyValue';
import { operation } from '#/services/call';
import { on } from '#/utils/events';
import { type Action, setShowSnackbarData, setSnackbarContentData } from './actions';
import { type Content, type FileName, remoteFiles } from './remoteFiles';

type State = {
  snackbar: { isVisible: boolean; content: string };
  /** The remote files as they last came; a file that never came is absent, and its built-in content counts. */
  blobMessages: { [N in FileName]?: Content<N> };
};

const initialState: State = {
  snackbar: { isVisible: false, content: '' },
  blobMessages: {},
};

const files = Object.entries(remoteFiles) as [FileName, (typeof remoteFiles)[FileName]][];

/** The one field that each action sets. */
const fieldOf: Record<string, [keyof State, string]> = {
  SET_SHOW_SNACKBAR: ['snackbar', 'isVisible'],
  SET_SNACKBAR_CONTENT: ['snackbar', 'content'],
  ...Object.fromEntries(files.map(([name, { action }]) => [action, ['blobMessages', name]])),
};

function reduce(state: State, { type, payload }: Action): State {
  if (type === 'CLEAR_DATA') return initialState;
  const field = fieldOf[type];
  if (!field) return state;
  const [slice, name] = field;
  return { ...state, [slice]: { ...state[slice], [name]: payload } };
}

type Stored = Pick<State, 'blobMessages'>;

/** Twelve files come at every start; they are written once, when the last has come. */
const storage: PersistStorage<Stored> = (() => {
  let last: Stored['blobMessages'];
  let timer: ReturnType<typeof setTimeout>;
  return {
    getItem: async (name) => {
      try {
        return JSON.parse((await keyValue.get(name)) || 'null');
      } catch {
        return null;
      }
    },
    setItem: (name, value) => {
      if (value.state.blobMessages === last) return;
      last = value.state.blobMessages;
      clearTimeout(timer);
      timer = setTimeout(() => keyValue.set(name, JSON.stringify(value)), 500);
    },
    removeItem: (name) => keyValue.remove(name),
  };
})();

/** What was stored, file by file: one that this version reads differently starts from its built-in content. */
function merge(stored: unknown, current: State): State {
  const held = (stored as Stored | undefined)?.blobMessages as Record<string, unknown> | undefined;
  const kept = files.filter(([name, { valid }]) => valid(held?.[name])).map(([name]) => [name, held?.[name]]);
  return { ...current, blobMessages: { ...Object.fromEntries(kept), ...current.blobMessages } };
}

export const store = createStore<State>()(
  persist(() => initialState, {
    name: 'root',
    storage,
    partialize: ({ blobMessages }) => ({ blobMessages }),
    merge,
  }),
);

export const useStore = <T>(selector: (state: State) => T) => useZustand(store, selector);

/** Whether the stored texts are back. */
export const useStoreReady = () =>
  useSyncExternalStore(store.persist.onFinishHydration, store.persist.hasHydrated);

export function dispatch(action: Action) {
  store.setState((state) => reduce(state, action));
  const requested = files.find(([, file]) => `${file.action}_ASYNC` === action.type)?.[0];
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
  const { path, valid, action } = remoteFiles[name];
  const answer = await operation('static', `GET lusquena/static/${path}`)();
  if (answer.kind !== 'accepted' || !valid(answer.data)) return null;
  dispatch({ type: action, payload: answer.data });
  return answer.data;
}

on('offline', () => {
  dispatch(setSnackbarContentData('Ops, você está offline! Verifique sua conexão'));
  dispatch(setShowSnackbarData(true));
});
