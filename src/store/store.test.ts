/*
 * Plays whole starts of the app against a fake static store and looks at what the store holds,
 * shows and writes afterwards. `start` resets the state, begins `restore` and sends the start-up
 * requests before the restoring is done, then runs the faked clock until nothing is pending.
 * `files` decides the answers and `asked` records the requests; both are emptied before each test,
 * as is the stored image.
 */
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { keyValue } from '#/platform/keyValue';
import { startUpLoads } from './actions';
import { dispatch, refresh, restore, scheduleMenu, store } from './store';
import { getBlobScreens } from './texts';

/** The static store: what each file answers; a file that is not named fails. */
let files: Record<string, unknown> = {};
let asked: string[] = [];

beforeEach(async () => {
  await keyValue.remove('root');
  asked = [];
  files = {};
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  vi.stubGlobal('fetch', async (address: string) => {
    const name = address.split('/lusquena/static/')[1]!;
    asked.push(name);
    // An exact name wins over '*'. `??` lets an empty list through as an answer, and a string goes
    // out raw, which is how a test sends a page instead of JSON.
    const file = files[name] ?? files['*'];
    if (file === undefined) throw new TypeError('Failed to fetch');
    return new Response(typeof file === 'string' ? file : JSON.stringify(file));
  });
});

afterEach(() => {
  // Clearing schedules a write after 500 ms. It has to happen while the timers are still faked, so
  // that the write goes with them instead of landing in the next test.
  dispatch({ type: 'CLEAR_DATA' });
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** The files are asked for while the stored ones are still being read, as on a phone. */
const start = async () => {
  // The records are read once, by the browser's clock; after that whose menu it is is known at once.
  await scheduleMenu();
  // Needs its own step before the reset. The subscriber looks at `before.restored`; if that were
  // still true when `blobMessages` is emptied, a write would be scheduled.
  store.setState({ restored: false });
  store.setState(store.getInitialState());
  const restored = restore();
  for (const load of startUpLoads) dispatch(load());
  await vi.runAllTimersAsync();
  await restored;
};
const title = async () => (await getBlobScreens('TELA_CONFIRMACAO_SAIR')).title;
const renamed = [{ cod: 'TELA_CONFIRMACAO_SAIR', titulo: 'Tchau' }];

test('texts are there without the static store, follow it, and stay when it is gone again', async () => {
  await start();
  // Counts distinct names, as a file may be asked for more than once. Twelve rows have `atStart`,
  // and the two scheduling menus count as one.
  expect(asked.filter((name, index) => asked.indexOf(name) === index)).toHaveLength(12);
  expect(await title()).toBe('Sair');

  files = { 'mensagens/telas.json': renamed };
  await start();
  expect(await title()).toBe('Tchau');

  files = {};
  await start();
  await start();
  expect(await title()).toBe('Tchau');
});

test('a file without an action of its own is asked for by its name', async () => {
  dispatch({ type: 'holidays_ASYNC' });
  await vi.runAllTimersAsync();
  expect(asked).toContain('config/credenciamento-remoto/feriados.json');
});

test('what comes while the stored files are still being read is not written over them', async () => {
  await keyValue.set('root', JSON.stringify({ screens: renamed }));
  const held = await keyValue.get('root');
  vi.spyOn(keyValue, 'get').mockImplementationOnce(
    () => new Promise((resolve) => setTimeout(resolve, 1000, held)),
  );
  const write = vi.spyOn(keyValue, 'set');
  onTestFinished(() => write.mockRestore());
  files = { 'mensagens/geral.json': [] };
  await start();
  expect(store.getState().blobMessages).toEqual({ screens: renamed, general: [] });
  // `general` came while `restored` was false, and the change made by `restore` itself still has
  // an unrestored `before`, so neither schedules a write.
  expect(write).not.toHaveBeenCalled();
});

test('a file that comes as it is held is neither drawn nor written again', async () => {
  files = { 'mensagens/telas.json': renamed };
  await start();
  const before = store.getState().blobMessages;
  await refresh('screens');
  // `toBe` compares the reference: `reduce` builds a new `blobMessages` for whatever it sets, so
  // even equal content would fail here once dispatched.
  expect(store.getState().blobMessages).toBe(before);
});

test('an answer that is not the file changes nothing; an empty list is a list', async () => {
  files = { '*': '<html>Entre na rede do café</html>' };
  await start();
  expect(store.getState().blobMessages).toEqual({});

  files = { '*': { mensagem: 'ok' }, 'menu-app/agendamento-visitante.json': [] };
  await start();
  expect(store.getState().blobMessages).toEqual({ menuVisitorOptions: [] });
});

test('a malformed text hides no other, whether it comes or was stored', async () => {
  // The null and the 'x' are dropped whole. Record A stays but loses its numeric `titulo` and both
  // entries of `conteudos`, which leaves an empty list.
  const malformed = [null, 'x', { cod: 'A', titulo: 1, conteudos: [null, { id: 'texto1' }] }, ...renamed];
  const kept = [{ cod: 'A', conteudos: [] }, ...renamed];
  files = { 'mensagens/telas.json': malformed };
  await start();
  expect(store.getState().blobMessages).toEqual({ screens: kept });

  files = {};
  await keyValue.set('root', JSON.stringify({ screens: malformed }));
  await start();
  expect(store.getState().blobMessages).toEqual({ screens: kept });
});

test('what an older or broken image holds is taken file by file', async () => {
  await keyValue.set('root', JSON.stringify({ screens: renamed, general: '<html>', gone: [] }));
  await start();
  expect(store.getState().blobMessages).toEqual({ screens: renamed });

  for (const broken of ['{"screens":', '[]', '7', '']) {
    await keyValue.set('root', broken);
    await start();
    expect(store.getState().restored).toBe(true);
    expect(await title()).toBe('Sair');
  }
});
