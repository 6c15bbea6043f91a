import { type Database, openDatabase, type Statement } from '../../../device/sqlite';
import { together } from './databaseGate';
import { databaseName } from './databaseName';
import { log } from './dbFileLocations';

/** Each entry took effect as one. */
export type Writes = (readonly Statement[])[];

const onlyReads = (sql: string) => /^\s*(select|pragma|explain)\b/i.test(sql);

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

/** Whatever the user writes to the database during the work also goes into the file that replaces it. */
export async function keepingWrites<Result>(
  user: string,
  moduleId: string,
  work: () => Promise<Result>,
): Promise<Result> {
  const slot = await together(databaseName(user, moduleId), async (found) => found);
  slot.writes = [];
  try {
    return await work();
  } finally {
    slot.writes = undefined;
  }
}

const isStorageFull = (error: unknown) => /ENOSPC|disk is full/i.test(String(error));

/** Repeats the writes on another file. One that the file has no place for any more is left out. */
export async function repeatWrites(path: string, key: string, writes: Writes = []): Promise<void> {
  if (writes.length === 0) return;
  const database = await openDatabase({ path, key });
  try {
    for (const statements of writes) {
      try {
        await database.transaction(statements);
      } catch (error) {
        if (isStorageFull(error)) throw error;
        log.error(error);
      }
    }
  } finally {
    await database.close();
  }
}
