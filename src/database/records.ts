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

/** Without its key nobody can read the old file any more. */
async function startAnew() {
  await deleteDatabaseAsync(FILE).catch(() => {});
  const made = [...randomBytes(32)].map((byte) => byte.toString(16).padStart(2, '0')).join('');
  await setItemAsync(KEY, made);
  return open(made);
}

async function openStored() {
  const key = await getItemAsync(KEY);
  return key ? open(key) : startAnew();
}

let opened: Promise<Sql> | undefined;

function database(openFile = openStored) {
  opened ??= openFile().catch((error) => {
    opened = undefined;
    throw error;
  });
  return opened;
}

export const records = {
  read: async <T extends Table>(table: T): Promise<Rows[T]> => readRows(await database(), table),
  /**
   * If the file does not open, a new one takes its place. Reading never does that, as the file may open at the next
   * start.
   *
   * In a browser another page may have begun a session of its own meanwhile. Then nothing is stored, and this gives
   * false, unless `evenAnothers` is set.
   */
  replace: async (rows: Partial<Rows>, _evenAnothers = false): Promise<boolean> => {
    await replaceRows(await database().catch(() => database(startAnew)), rows);
    return true;
  },
};
