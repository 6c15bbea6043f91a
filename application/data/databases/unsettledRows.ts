import { files } from '../../../device/files';
import { type Database, openDatabase, type Row } from '../../../device/sqlite';
import { log } from './dbFileLocations';
import type { Writes } from './writesMeanwhile';

const TABLES = "SELECT name FROM sqlite_master WHERE type = 'table' AND sql LIKE '%user_def22%'";

type RowsOfTable = readonly [table: string, rows: readonly Row[]];

async function readMissing(old: Database, replacement: Database, ids: string): Promise<RowsOfTable[]> {
  const found: RowsOfTable[] = [];
  for (const { name } of (await replacement.run(TABLES)).rows) {
    const among = `FROM ${name} WHERE user_def22 IN (SELECT value FROM json_each(?))`;
    const known = await replacement.run(`SELECT user_def22 ${among}`, [ids]);
    const knownIds = new Set(known.rows.map(({ user_def22 }) => user_def22));
    const { rows } = await old.run(`SELECT * ${among}`, [ids]);
    found.push([String(name), rows.filter(({ user_def22 }) => !knownIds.has(user_def22))]);
  }
  return found;
}

/** The rows of these correlation ids that the replacement of a database lacks, as they stand in the old file. */
export async function missingRows(path: string, key: string, replacement: Database, ids: readonly string[]) {
  if (ids.length === 0 || !(await files.exists(path))) return [];
  try {
    const old = await openDatabase({ path, key });
    return await readMissing(old, replacement, JSON.stringify(ids)).finally(old.close);
  } catch (error) {
    // A new PIN has made the old file unreadable.
    log.warn(error);
    return [];
  }
}

/** Writes that put the rows into a database, in the place of what stands there under their correlation ids. */
export const writesOf = (rowsOfTables: readonly RowsOfTable[]): Writes =>
  rowsOfTables.flatMap(([table, rows]) =>
    rows.map((row) => {
      const columns = Object.keys(row);
      const places = columns.map(() => '?').join(', ');
      return [
        { sql: `DELETE FROM ${table} WHERE user_def22 = ?`, parameters: [row.user_def22] },
        { sql: `INSERT INTO ${table} (${columns.join(', ')}) VALUES (${places})`, parameters: Object.values(row) },
      ];
    }),
  );
