/*
 * Checks the browser's records through `RealmHelper`, and reads the `sealed` store of IndexedDB
 * directly to see what was kept. The module is loaded once, so the tests share its memory and the
 * database, and the `deleteAll` after each of them ends the session. Faults come from writing to
 * the store directly or from replacing browser functions, which are restored before that clean-up.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { on } from '#/utils/events';
import { RealmHelper } from './RealmHelper';
import { userRow } from './schemas';

afterEach(() => RealmHelper.deleteAll());

const openStored = () =>
  new Promise<IDBDatabase>((resolve) => {
    const opening = indexedDB.open('tolv');
    opening.onsuccess = () => resolve(opening.result);
  });

/** Everything that the browser keeps of the records. */
async function stored(): Promise<unknown[]> {
  const database = await openStored();
  const all = database.transaction('sealed').objectStore('sealed').getAll();
  return new Promise((resolve) => {
    all.onsuccess = () => {
      database.close();
      resolve(all.result);
    };
  });
}

test('nobody can read the stored records, and the key stays where it is', async () => {
  const session = { credential: 123456, token: 'secret-token' };
  await RealmHelper.saveSession(session);
  await RealmHelper.replaceUsers([userRow({ credencial: 123456, nomeDoCredenciado: 'MARIA' })], session);
  await RealmHelper.changeList('BankPage', () => [{ address: 'secret' }]);
  await RealmHelper.changeList('OpenPayment', () => [{ person: 123456 }]);
  const values = await stored();
  // `getAll` gives values without their names, so the key is told by its type. Latin-1 turns each
  // byte into one character, so unsealed ASCII text would show up in the search.
  const bytes = values.flatMap((value) =>
    value instanceof CryptoKey
      ? []
      : [new TextDecoder('latin1').decode((value as { data: ArrayBuffer }).data)],
  );
  // One sealed value per table: each is stored under its table's name, and there are six names.
  expect(bytes).toHaveLength(6);
  expect(bytes.join()).not.toMatch(/secret|MARIA|123456/);
  const key = values.find((value) => value instanceof CryptoKey) as CryptoKey;
  await expect(crypto.subtle.exportKey('raw', key)).rejects.toThrow();

  await RealmHelper.deleteAll();
  expect(await RealmHelper.getList('BankPage')).toEqual([]);
  expect(await RealmHelper.getList('OpenPayment')).toHaveLength(1);
});

test('a session takes the place of the last one, and old answers change nothing of it', async () => {
  const first = { credential: 1, token: 'first' };
  const second = { credential: 2, token: 'second' };
  await RealmHelper.saveSession(first);
  expect(await RealmHelper.replaceUsers([userRow({ credencial: 1 })], first)).toBe(true);
  await RealmHelper.saveSession(second);
  expect(await RealmHelper.getUserList()).toEqual([]);
  expect(await RealmHelper.getSession()).toEqual(second);
  // `first` is no longer the current session, so its late answer is refused, and so is a log-in
  // that expected to follow it.
  expect(await RealmHelper.replaceUsers([userRow({ credencial: 1 })], first)).toBe(false);
  expect(await RealmHelper.saveSession({ credential: 3, token: 'third' }, first)).toBe(false);
  expect(await RealmHelper.getUserList()).toEqual([]);
  expect(await RealmHelper.getSession()).toEqual(second);
});

test('what an earlier version has stored is read as it would come today', async () => {
  const session = { credential: 123456, token: 'mine' };
  await RealmHelper.saveSession(session);
  const old: any = { credencial: 123456, nomeDoCredenciado: null, telefones: 'none', enderecos: [null] };
  await RealmHelper.replaceUsers([userRow(old)], session);
  // The null name and the text in place of a list are dropped, and the null address leaves an
  // empty list. `toStrictEqual` also fails on a key that is there but undefined.
  expect((await RealmHelper.getMainUserLogged())?.user).toStrictEqual({ credencial: 123456, enderecos: [] });
});

test('the session that another page has begun meanwhile is left alone', async () => {
  const maria = { credential: 1, token: 'maria' };
  await RealmHelper.saveSession(maria);
  await RealmHelper.changeList('BankPage', () => [{ address: 'secret' }]);
  const lost = vi.fn();
  const stop = on('sessionLost', lost);
  // Has no `whose`, which is read as the text "undefined" and so never equals the random id of
  // this page's log-in.
  const another = { iv: new Uint8Array(12), data: new ArrayBuffer(1) };
  const sealed = (await openStored()).transaction('sealed', 'readwrite').objectStore('sealed');
  // Not awaited: IndexedDB runs overlapping transactions in the order of their creation, so the
  // calls below already see this row.
  sealed.put(another, 'Session');

  expect(await RealmHelper.getList('BankPage')).toEqual([]);
  expect(await RealmHelper.replaceUsers([userRow({ credencial: 1 })], maria)).toBe(false);
  expect(lost).toHaveBeenCalledOnce();
  expect(await RealmHelper.getSession()).toBeNull();
  // Ends the session on this page without touching the other one, which only the new log-in below
  // overwrites.
  expect(await RealmHelper.deleteAll()).toBe(true);
  expect(await stored()).toContainEqual(another);
  stop();
  expect(await RealmHelper.saveSession(maria)).toBe(true);
  expect(await stored()).not.toContainEqual(another);
});

test('a page without https keeps the session until it closes, and stores nothing', async () => {
  await RealmHelper.deleteAll();
  const before = await stored();
  // `canSeal` now gives false: reads find nothing and writes report success without storing, so
  // the session must come from memory.
  vi.stubGlobal('isSecureContext', false);
  const session = { credential: 1, token: 'mine' };
  expect(await RealmHelper.saveSession(session)).toBe(true);
  expect(await RealmHelper.getSession()).toEqual(session);
  expect(await stored()).toEqual(before);
  expect(await RealmHelper.deleteAll()).toBe(true);
  vi.unstubAllGlobals();
});

test('a browser without room lets people log in and out, but no stored log-in seems to have ended', async () => {
  const maria = { credential: 1, token: 'maria' };
  const fillUp = () =>
    vi.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(() => {
      throw new DOMException('There is no room', 'QuotaExceededError');
    });
  let full = fillUp();
  expect(await RealmHelper.saveSession(maria)).toBe(true);
  expect(await RealmHelper.replaceUsers([], maria)).toBe(true);
  // Nothing of this log-in was stored, so ending it needs no write to succeed.
  expect(await RealmHelper.deleteAll()).toBe(true);
  expect(await RealmHelper.getSession()).toBeNull();

  expect(await RealmHelper.saveSession(maria)).toBe(true);
  full.mockRestore();
  // With room again the renewal is stored. Rows are cleared by a `put` of sealed empty lists, so
  // without room `deleteAll` fails and has to say so.
  expect(await RealmHelper.renewSession(maria)).toBe(true);
  full = fillUp();
  expect(await RealmHelper.deleteAll()).toBe(false);
  full.mockRestore();
});

test('a database that the browser has closed in the back is opened anew', async () => {
  const begin = vi.spyOn(IDBDatabase.prototype, 'transaction');
  const maria = { credential: 1, token: 'maria' };
  expect(await RealmHelper.saveSession(maria)).toBe(true);
  // The first context is the connection that the records keep. Once it is closed `transaction`
  // throws, and `database` connects again.
  (begin.mock.contexts[0] as IDBDatabase).close();
  begin.mockRestore();
  expect(await RealmHelper.replaceUsers([userRow({ credencial: 1 })], maria)).toBe(true);
  expect(await RealmHelper.deleteAll()).toBe(true);
});
