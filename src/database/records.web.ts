import type { records as native } from './records';
import type { Rows, Table } from './schemas';

/**
 * The browser's records: each table is sealed as a whole under a key that the browser keeps and gives to
 * nobody, not even to this page.
 */
const request = <T>(asked: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    asked.onsuccess = () => resolve(asked.result);
    asked.onerror = () => reject(asked.error);
  });

/** A page that did not come over https can't seal; there nothing is stored, and a log-in lasts until a reload. */
const canSeal = () => isSecureContext;

/** `whose`: a random id of the log-in that the rows belong to. */
type Sealed = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer; whose: string };

async function open() {
  const opening = indexedDB.open('tolv', 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore('sealed');
  const database = await request(opening);
  const store = (mode: IDBTransactionMode) => database.transaction('sealed', mode).objectStore('sealed');

  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // Another tab may have been first: its key counts.
  const transaction = store('readwrite');
  const held = (await request(transaction.get('key'))) as CryptoKey | undefined;
  if (!held) await request(transaction.put(made, 'key'));
  return { database, store, key: held ?? made };
}

let opened: ReturnType<typeof open> | undefined;

function connect() {
  opened = open().catch((error) => {
    opened = undefined;
    throw error;
  });
  return opened;
}

async function database() {
  const current = await (opened ?? connect());
  try {
    current.store('readonly');
    return current;
  } catch {
    // Safari at times closes the database while the page is in the back.
    return connect();
  }
}

/**
 * The id of the log-in that this page reads and writes for. It is stored unsealed, because a transaction ends before a
 * sealed session could be opened.
 */
let own: string | undefined;

const sessionIn = async (store: IDBObjectStore) =>
  String(((await request(store.get('Session'))) as Sealed | undefined)?.whose);

export const records: typeof native = {
  async read<T extends Table>(table: T) {
    const none = [] as unknown as Rows[T];
    if (!canSeal()) return none;
    const { store, key } = await database();
    const content = store('readonly');
    const asked = [sessionIn(content), request(content.get(table))] as const;
    // Ends by itself: Safari stops a page at once when it is left, and what it has begun would block the next one.
    content.transaction.commit?.();
    const [session, sealed] = (await Promise.all(asked)) as [string, Sealed | undefined];
    own ??= session;
    if (!sealed || session !== own) return none;
    const text = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, key, sealed.data);
    return JSON.parse(new TextDecoder().decode(text));
  },

  async replace(rows, evenAnothers) {
    if (!canSeal()) return true;
    const { database: file, key } = await database();
    const sealed = await Promise.all(
      Object.entries(rows).map(async ([table, content]) => {
        const iv = crypto.getRandomValues(new Uint8Array(12));
        const text = new TextEncoder().encode(JSON.stringify(content));
        return [
          table,
          { iv, data: await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, text) },
        ] as const;
      }),
    );
    const transaction = file.transaction('sealed', 'readwrite');
    const content = transaction.objectStore('sealed');
    const session = await sessionIn(content);
    if (!evenAnothers && session !== (own ?? session)) return false;
    // A session stored without the family is only a new access for the same log-in, so its id stays.
    const whose = rows.Session && rows.User ? crypto.randomUUID() : session;
    for (const [table, rowsOfTable] of sealed) content.put({ ...rowsOfTable, whose }, table);
    await new Promise<void>((resolve, reject) => {
      transaction.oncomplete = () => resolve();
      transaction.onabort = () => reject(transaction.error);
    });
    own = whose;
    return true;
  },
};
