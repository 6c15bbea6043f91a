import type { Database, Statement } from '../../../device/sqlite';
import { isStorageFull } from './DatabaseError';
import { together } from './databaseGate';
import { databaseName } from './databaseName';
import { log } from './dbFileLocations';

/** Each entry took effect as one. */
export type Writes = (readonly Statement[])[];

const onlyReads = (sql: string) => /^\s*(select|pragma|explain)\b/i.test(sql);

const tableOfNewRow = (sql: string) => /^\s*insert\s+(?:or\s+\w+\s+)?into\s+(\w+)/i.exec(sql)?.[1];

/**
 * Notes what changes a database while there is a list to note it in. Scripts are left out: they come from the server,
 * which knows them when it makes the next file.
 */
export const noting = (database: Database, writes: () => Writes | undefined): Database => ({
  ...database,
  run: async (sql, parameters) => {
    const result = await database.run(sql, parameters);
    if (!onlyReads(sql)) writes()?.push([{ sql, parameters }]);
    return result;
  },
  transaction: async (statements) => {
    const results = await database.transaction(statements);
    writes()?.push(statements);
    return results;
  },
});

const isCorrelationId = (value: unknown) =>
  typeof value === 'string' && /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i.test(value);

/** New rows and refusals: no server can know of these. Other changes to old rows it may have settled meanwhile. */
const isKnownHereOnly = ({ sql }: Statement) => tableOfNewRow(sql) || /\bset cust_error_/i.test(sql);

/**
 * From now on whatever the user writes also goes into the file that replaces the database. Of what was noted before,
 * only that stays which the server cannot know.
 */
export const noteWrites = (user: string, moduleId: string): Promise<void> =>
  together(databaseName(user, moduleId), async (slot) => {
    slot.writes = (slot.writes ?? []).filter((statements) => statements.some(isKnownHereOnly));
  });

/** Whether the server got the new rows before it made the file. They keep their correlation ids wherever they go. */
async function areThere(database: Database, statements: readonly Statement[]): Promise<boolean> {
  for (const { sql, parameters = [] } of statements) {
    const table = tableOfNewRow(sql);
    const ids = parameters.filter(isCorrelationId);
    if (!table || ids.length === 0) continue;
    const places = ids.map(() => '?').join(', ');
    const { rows } = await database.run(`SELECT 1 FROM ${table} WHERE user_def22 IN (${places})`, ids);
    if (rows.length > 0) return true;
  }
  return false;
}

/** Makes each entry take effect that is needed. One that the file has no place for any more is left out. */
export async function writeEach(
  database: Database,
  writes: Writes,
  isNeeded: (statements: readonly Statement[]) => Promise<boolean> = async () => true,
): Promise<void> {
  for (const statements of writes) {
    try {
      if (await isNeeded(statements)) await database.transaction(statements);
    } catch (error) {
      if (isStorageFull(error)) throw error;
      log.error(error);
    }
  }
}

/** Repeats on another file what it does not know. */
export const repeatWrites = (database: Database, writes: Writes): Promise<void> =>
  writeEach(database, writes, async (statements) => !(await areThere(database, statements)));
