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

type Sealed = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer };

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

function database() {
  opened ??= open().catch((error) => {
    opened = undefined;
    throw error;
  });
  return opened;
}

export const records: typeof native = {
  async read<T extends Table>(table: T) {
    if (!canSeal()) return [] as unknown as Rows[T];
    const { store, key } = await database();
    const sealed = (await request(store('readonly').get(table))) as Sealed | undefined;
    if (!sealed) return [] as unknown as Rows[T];
    const text = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, key, sealed.data);
    return JSON.parse(new TextDecoder().decode(text));
  },

  async replace(rows) {
    if (!canSeal()) return;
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
    for (const [table, content] of sealed) transaction.objectStore('sealed').put(content, table);
    await new Promise<void>((resolve, reject) => {
      transaction.oncomplete = () => resolve();
      transaction.onabort = () => reject(transaction.error);
    });
  },
};
