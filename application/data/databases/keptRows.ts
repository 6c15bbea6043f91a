import type { Database, Statement } from '../../../device/sqlite';

/**
 * Tables and triggers whose names begin so are the phone's own. They stand in a module database beside those of the
 * server, and go along whole when it sends a new file.
 */
const KEPT = 'kept_';
export const KEPT_ROWS = `${KEPT}rows`;

export const isKept = (table: string): boolean => table.startsWith(KEPT);

/**
 * Has the rows that were made at this time go along into each new file. For those that no operation tells the server
 * of: it would never bring them back. Once it takes one over, the row bears another time.
 */
export const keepRowsOf = (created_dttm: string): readonly Statement[] => [
  { sql: `CREATE TABLE IF NOT EXISTS ${KEPT_ROWS} (created_dttm TEXT PRIMARY KEY)` },
  { sql: `INSERT OR IGNORE INTO ${KEPT_ROWS} VALUES (?)`, parameters: [created_dttm] },
];

/** Makes room in a new file for what the phone keeps. */
export async function makeKeptTables(old: Database, replacement: Database): Promise<void> {
  const { rows } = await old.run("SELECT name, sql FROM sqlite_master WHERE type IN ('table', 'trigger')");
  await replacement.script(rows.filter(({ name }) => isKept(String(name))).map(({ sql }) => String(sql)));
}
