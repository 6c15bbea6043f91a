import type { Database, Statement } from '../../../device/sqlite';
import { isStorageFailure } from './DatabaseError';
import { log } from './dbFileLocations';

/** Makes each of these changes whole or not at all. One that the file has no place for does not keep out the others. */
export async function writeEach(database: Database, changes: readonly (readonly Statement[])[]): Promise<void> {
  for (const statements of changes) {
    try {
      await database.transaction(statements);
    } catch (error) {
      if (isStorageFailure(error)) throw error;
      log.error(error);
    }
  }
}
