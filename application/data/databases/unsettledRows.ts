import { files } from '../../../device/files';
import { type Database, openDatabase, type Row } from '../../../device/sqlite';
import { isStorageFull } from './DatabaseError';
import { log } from './dbFileLocations';

const TABLES = "SELECT name FROM sqlite_master WHERE type = 'table' AND sql LIKE '%user_def22%'";

async function copyMissing(from: Database, to: Database, table: string, ids: string): Promise<void> {
  const among = `FROM ${table} WHERE user_def22 IN (SELECT value FROM json_each(?))`;
  const known = new Set((await to.run(`SELECT user_def22 ${among}`, [ids])).rows.map(({ user_def22 }) => user_def22));
  const missing = (await from.run(`SELECT * ${among}`, [ids])).rows.filter(({ user_def22 }) => !known.has(user_def22));
  await to.transaction(
    missing.map((row: Row) => ({
      sql: `INSERT INTO ${table} (${Object.keys(row).join(', ')}) VALUES (${Object.keys(row)
        .map(() => '?')
        .join(', ')})`,
      parameters: Object.values(row),
    })),
  );
}

/**
 * Takes rows along into the file that replaces a database: those of operations that the server has not carried out.
 * Without them an order would be gone from the lists until it is sent, and its refusal would find no row to stand in.
 */
export async function takeAlong(path: string, replacement: string, key: string, ids: readonly string[]): Promise<void> {
  if (ids.length === 0 || !(await files.exists(path))) return;
  const opened: Database[] = [];
  try {
    // Another PIN has made the old file unreadable.
    const from = await openDatabase({ path, key });
    opened.push(from);
    const to = await openDatabase({ path: replacement, key });
    opened.push(to);
    for (const { name } of (await to.run(TABLES)).rows) await copyMissing(from, to, String(name), JSON.stringify(ids));
  } catch (error) {
    if (isStorageFull(error)) throw error;
    log.warn(error);
  } finally {
    for (const database of opened) await database.close();
  }
}
