import { getItemAsync, setItemAsync } from 'expo-secure-store';
import { deleteDatabaseAsync, openDatabaseAsync } from 'expo-sqlite';
import { randomBytes } from '#/platform/randomBytes';
import type { Rows, Table } from './schemas';
import { createTables, readRows, replaceRows, type Sql } from './sqlRecords';

/** One file, encrypted as a whole. Its key stands in the device's key store and nowhere else. */
const FILE = 'tolv.db';
const KEY = 'tolv.db.key';

async function open(key: string): Promise<Sql> {
  const database = await openDatabaseAsync(FILE);
  const sql: Sql = {
    run: (statement, values = []) => database.runAsync(statement, values),
    all: (statement) => database.getAllAsync(statement),
  };
  try {
    // Must come before anything else is asked of the file.
    await database.execAsync(`PRAGMA key = "x'${key}'"`);
    await createTables(sql);
    return sql;
  } catch (error) {
    await database.closeAsync();
    throw error;
  }
}

async function openWithKey(): Promise<Sql> {
  const stored = await getItemAsync(KEY);
  if (stored) {
    try {
      return await open(stored);
    } catch {
      // The file does not fit the key, or is damaged: nobody can read it any more.
    }
  }
  await deleteDatabaseAsync(FILE).catch(() => {});
  const made = [...randomBytes(32)].map((byte) => byte.toString(16).padStart(2, '0')).join('');
  await setItemAsync(KEY, made);
  return open(made);
}

let opened: Promise<Sql> | undefined;

function database() {
  opened ??= openWithKey().catch((error) => {
    opened = undefined;
    throw error;
  });
  return opened;
}

export const records = {
  read: async <T extends Table>(table: T): Promise<Rows[T]> => readRows(await database(), table),
  replace: async (rows: Partial<Rows>): Promise<void> => replaceRows(await database(), rows),
};
