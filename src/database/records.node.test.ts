/*
 * Runs `RealmHelper` in Node over fakes of the key store and the encrypted SQLite file, which
 * share the state in `phone`. Tests cause their faults there, and `start` loads the modules
 * afresh, so only `phone.files` and `phone.keys` live on from one start to the next. Before each
 * test the phone is emptied and a session of `maria` is stored.
 */
import { DatabaseSync } from 'node:sqlite';
import { beforeEach, expect, test, vi } from 'vitest';

/** A phone whose encrypted files open with the key they were made with. */
type File = { sql: DatabaseSync; key?: string };
/**
 * Hoisted, because Vitest moves the `vi.mock` calls above the imports and their factories read
 * this.
 */
const phone = vi.hoisted(() => ({
  files: new Map<string, File>(),
  keys: new Map<string, string>(),
  keyUnreadable: false,
  fileBusy: false,
  full: false,
  reading: Promise.resolve(),
}));

vi.mock('expo-crypto', () => ({
  getRandomBytes: (count: number) => crypto.getRandomValues(new Uint8Array(count)),
}));
vi.mock('expo-secure-store', () => ({
  getItemAsync: async (name: string) => {
    if (phone.keyUnreadable) throw new Error('Keystore operation failed');
    return phone.keys.get(name) ?? null;
  },
  setItemAsync: async (name: string, key: string) => {
    phone.keys.set(name, key);
    // A newly written key can be read, which lets a log-in recover when the old one is unreadable.
    phone.keyUnreadable = false;
  },
}));
vi.mock('expo-sqlite', () => ({
  deleteDatabaseAsync: async (name: string) => void phone.files.delete(name),
  openDatabaseAsync: async (name: string) => {
    if (phone.fileBusy) throw new Error('unable to open database file');
    const file: File = phone.files.get(name) ?? { sql: new DatabaseSync(':memory:') };
    phone.files.set(name, file);
    let key = '';
    const prepare = (statement: string) => {
      // The first key given to a file stays its key. A connection with another one, or with none
      // yet, fails at its first statement, not at the opening.
      if (file.key !== key) throw new Error('file is not a database');
      return file.sql.prepare(statement);
    };
    return {
      execAsync: async (pragma: string) => {
        key = pragma;
        file.key ??= pragma;
      },
      runAsync: async (statement: string, values: (string | number | null)[]) => {
        // Only INSERT fails, so the DELETE before it has already run and ROLLBACK must bring the
        // old rows back.
        if (phone.full && statement.startsWith('INSERT')) throw new Error('database or disk is full');
        return prepare(statement).run(...values);
      },
      getAllAsync: async (statement: string) => {
        const rows = prepare(statement).all();
        await phone.reading;
        return rows;
      },
      closeAsync: async () => {},
    };
  },
}));

/** The app as it is after a start: it remembers nothing but what the phone keeps. */
async function start() {
  vi.resetModules();
  return (await import('./RealmHelper')).RealmHelper;
}

const maria = { credential: 1, token: 'maria' };
const joao = { credential: 2, token: 'joao' };

beforeEach(async () => {
  Object.assign(phone, { keyUnreadable: false, fileBusy: false, full: false, reading: Promise.resolve() });
  phone.files.clear();
  phone.keys.clear();
  expect(await (await start()).saveSession(maria)).toBe(true);
});

// The first case finds no key, and the first read already starts a new file. In the other two the
// read fails, and the log-in makes the new key and file.
test.each([
  ['the key store has lost the key', () => phone.keys.clear()],
  ['the key store can no longer read the key', () => Object.assign(phone, { keyUnreadable: true })],
  ['the file was made with another key', () => phone.keys.set('tolv.db.key', 'ab')],
])('%s: the app starts without a session, and somebody can log in', async (_, happen) => {
  happen();
  const records = await start();
  expect(await records.getSession()).toBeNull();
  expect(await records.saveSession(joao)).toBe(true);
  expect(await (await start()).getSession()).toEqual(joao);
});

// Reading never replaces the file, and a failed opening isn't kept, so the second try in the same
// run succeeds.
test.each(['keyUnreadable', 'fileBusy'] as const)(
  '%s for a while costs nobody the session',
  async (trouble) => {
    phone[trouble] = true;
    const records = await start();
    expect(await records.getSession()).toBeNull();
    phone[trouble] = false;
    expect(await records.getSession()).toEqual(maria);
  },
);

test('on a full phone a log-in lasts until the app ends, and takes nobody else’s place', async () => {
  const records = await start();
  phone.full = true;
  // Maria's session is still in the file, so a log-in that can't be written is refused.
  expect(await records.saveSession(joao, await records.getSession())).toBe(false);
  expect(await records.renewSession({ ...maria, token: 'renewed' })).toBe(true);
  expect(await records.getSession()).toEqual({ ...maria, token: 'renewed' });

  phone.full = false;
  expect(await records.deleteAll()).toBe(true);
  phone.full = true;
  // With no session left in the file the log-in is accepted, yet it lives in memory only: the next
  // start finds none.
  expect(await records.saveSession(joao, await records.getSession())).toBe(true);
  expect(await records.getSession()).toEqual(joao);
  expect(await (await start()).getSession()).toBeNull();
});

test('rows that were being read when they were deleted do not come back', async () => {
  const records = await start();
  let arrive = () => {};
  phone.reading = new Promise((resolve) => {
    arrive = resolve;
  });
  const reading = records.getSession();
  // Long enough for the file to have given its rows.
  await new Promise((resolve) => setTimeout(resolve, 20));
  // Finishes while the read still waits, so those late rows must not be remembered.
  expect(await records.deleteAll()).toBe(true);
  arrive();
  await reading;
  expect(await records.getSession()).toBeNull();
});
