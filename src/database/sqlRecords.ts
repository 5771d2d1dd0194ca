/*
 * Builds and runs the SQL that keeps the records in tables, over whatever library `Sql` wraps.
 * `createTables` must run first; `readRows` and `replaceRows` then share the column names from
 * `columnsOf`. Table names go into the statements as text, so they must come from `Table`, while
 * values are bound.
 */
import type { Rows, Table } from './schemas';

/** The few operations of a SQLite library that the records need. */
export type Sql = {
  run: (statement: string, values?: (string | number | null)[]) => Promise<unknown>;
  all: (statement: string) => Promise<any[]>;
};

const columnsOf = (table: Table) =>
  table === 'User'
    ? ['credential', 'data', 'imageProfile', 'croppedProfileImage', 'lastRefreshImageDate']
    : ['data'];

export async function createTables(sql: Sql) {
  await sql.run(
    'CREATE TABLE IF NOT EXISTS User (credential INTEGER PRIMARY KEY DEFAULT 0, data TEXT NOT NULL, imageProfile TEXT, croppedProfileImage TEXT, lastRefreshImageDate INTEGER)',
  );
  for (const table of ['Session', 'Work', 'WorkFile', 'BankPage', 'OpenPayment'])
    await sql.run(`CREATE TABLE IF NOT EXISTS ${table} (data TEXT)`);
}

/**
 * Rows come in the order of their insertion, except in `User`, where the rowid is the credential.
 */
export const readRows = <T extends Table>(sql: Sql, table: T): Promise<Rows[T]> =>
  sql.all(`SELECT ${columnsOf(table).join(', ')} FROM ${table} ORDER BY rowid`) as Promise<Rows[T]>;

/** Puts the given rows in the place of all rows of their tables: all of it happens, or nothing. */
export async function replaceRows(sql: Sql, rows: Partial<Rows>) {
  await sql.run('BEGIN IMMEDIATE');
  try {
    for (const table of Object.keys(rows) as Table[]) {
      const names = columnsOf(table);
      await sql.run(`DELETE FROM ${table}`);
      for (const row of rows[table] ?? []) {
        // An absent field is stored as null, and so comes back as null and not as undefined.
        const values = names.map((name) => (row as Record<string, any>)[name] ?? null);
        await sql.run(
          `INSERT INTO ${table} (${names.join(', ')}) VALUES (${names.map(() => '?').join(', ')})`,
          values,
        );
      }
    }
    await sql.run('COMMIT');
  } catch (error) {
    // Ends the transaction, without which the next BEGIN would fail; the caller still gets the
    // first error.
    await sql.run('ROLLBACK');
    throw error;
  }
}
