/*
 * Runs the statements on an in-memory SQLite database, to show that `replaceRows` undoes a failed
 * change and leaves unnamed tables alone.
 */
import { DatabaseSync } from 'node:sqlite';
import { expect, test } from 'vitest';
import { createTables, readRows, replaceRows, type Sql } from './sqlRecords';

test('a change that fails half-way changes nothing', async () => {
  const file = new DatabaseSync(':memory:');
  const sql: Sql = {
    run: async (statement, values = []) => file.prepare(statement).run(...values),
    all: async (statement) => file.prepare(statement).all(),
  };
  await createTables(sql);
  const maria = { credential: 1, data: '{"nome":"MARIA"}', imageProfile: 'photo' };
  await replaceRows(sql, { Session: [{ data: 'first' }], User: [maria] });

  // The same primary key twice: the second INSERT fails when `Session` is already rewritten, so
  // only the ROLLBACK brings the old session back.
  const twice = [maria, maria];
  await expect(replaceRows(sql, { Session: [{ data: 'second' }], User: twice })).rejects.toThrow();
  expect(await readRows(sql, 'Session')).toEqual([{ data: 'first' }]);
  expect(await readRows(sql, 'User')).toEqual([
    { ...maria, croppedProfileImage: null, lastRefreshImageDate: null },
  ]);

  // An empty list clears its table; `User` isn't named and keeps its row.
  await replaceRows(sql, { Session: [] });
  expect(await readRows(sql, 'Session')).toEqual([]);
  expect(await readRows(sql, 'User')).toHaveLength(1);
});
