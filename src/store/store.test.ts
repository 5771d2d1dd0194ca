import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { keyValue } from '#/platform/keyValue';
import { setShowSnackbarData, startUpLoads } from './actions';
import { dispatch, store } from './store';
import { getBlobScreens } from './texts';

/** The static store: what each file answers; a file that is not named fails. */
let files: Record<string, unknown> = {};
let asked: string[] = [];

beforeEach(() => {
  asked = [];
  files = {};
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  vi.stubGlobal('fetch', async (address: string) => {
    const name = address.split('/lusquena/static/')[1]!;
    asked.push(name);
    const file = files[name] ?? files['*'];
    if (file === undefined) throw new TypeError('Failed to fetch');
    return new Response(typeof file === 'string' ? file : JSON.stringify(file));
  });
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  dispatch({ type: 'CLEAR_DATA' });
});

const start = async () => {
  for (const load of startUpLoads) dispatch(load());
  await vi.runAllTimersAsync();
};
const restart = async () => {
  dispatch({ type: 'CLEAR_DATA' });
  await store.persist.rehydrate();
};
const title = async () => (await getBlobScreens('TELA_CONFIRMACAO_SAIR')).title;
const renamed = [{ cod: 'TELA_CONFIRMACAO_SAIR', titulo: 'Tchau' }];

test('texts are there without the static store, follow it, and stay when it is gone again', async () => {
  await start();
  expect(asked.filter((name, index) => asked.indexOf(name) === index)).toHaveLength(12);
  expect(await title()).toBe('Sair');

  files = { 'mensagens/telas.json': renamed };
  await start();
  expect(await title()).toBe('Tchau');

  files = {};
  await restart();
  await start();
  expect(await title()).toBe('Tchau');
});

test('an answer that is not the file changes nothing; an empty list is a list', async () => {
  files = { '*': '<html>Entre na rede do café</html>' };
  await start();
  expect(store.getState().blobMessages).toEqual({});

  files = { '*': { mensagem: 'ok' }, 'menu-app/agendamento-visitante.json': [] };
  await start();
  expect(store.getState().blobMessages).toEqual({ menuVisitorOptions: [] });
});

test('what an older or broken image holds is taken file by file; the snackbar starts closed', async () => {
  dispatch(setShowSnackbarData(true));
  await keyValue.set(
    'root',
    JSON.stringify({
      version: 0,
      state: {
        snackbar: { isVisible: true },
        blobMessages: { screens: renamed, general: '<html>', gone: [] },
      },
    }),
  );
  await restart();
  expect(store.getState().snackbar.isVisible).toBe(false);
  expect(store.getState().blobMessages).toEqual({ screens: renamed });

  await keyValue.set('root', '{"state":');
  await restart();
  expect(store.persist.hasHydrated()).toBe(true);
  expect(await title()).toBe('Sair');
});
