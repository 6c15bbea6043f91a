import type { Database, Statement } from '../../../device/sqlite';
import { writeEach } from './writeEach';

/**
 * Tables and triggers whose names begin like this are the phone's own. They stand in a module database beside those of
 * the server, and are copied whole into each new file that it sends.
 */
const KEPT = 'kept_';
export const KEPT_ROWS = `${KEPT}rows`;

export const isKept = (table: string): boolean => table.startsWith(KEPT);

/**
 * Has the rows that were made at this time copied into each new file. They are rows that no operation tells the server
 * of, so it would never bring them back. Once the server takes a row over, the row bears another time.
 */
export const keepRowsOf = (created_dttm: string): readonly Statement[] => [
  { sql: `CREATE TABLE IF NOT EXISTS ${KEPT_ROWS} (created_dttm TEXT PRIMARY KEY)` },
  { sql: `INSERT OR IGNORE INTO ${KEPT_ROWS} VALUES (?)`, parameters: [created_dttm] },
];

/** Creates the phone's own tables and triggers in a new file. */
export async function makeKeptTables(old: Database, replacement: Database): Promise<void> {
  const { rows } = await old.run("SELECT name, sql FROM sqlite_master WHERE type IN ('table', 'trigger')");
  const kept = rows.filter(({ name }) => isKept(String(name)));
  await writeEach(
    replacement,
    kept.map(({ sql }) => [{ sql: String(sql) }]),
  );
}
