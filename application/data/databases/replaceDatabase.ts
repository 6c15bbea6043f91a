import { files } from '../../../device/files';
import { openDatabase } from '../../../device/sqlite';
import { alone } from './databaseGate';
import { databaseName } from './databaseName';
import { getDbDownloadLocation } from './dbFileLocations';
import { journalOf, removeIfExists, swapFile } from './swapFiles';
import { takeAlong } from './unsettledRows';
import { repeatWrites } from './writesMeanwhile';

/**
 * Puts a downloaded file in the place of the user's database. Statements for it wait meanwhile and then go to the new
 * file. An empty file becomes an empty database that only the key opens. The rows of `unsettled` correlation ids go along.
 */
export async function replaceDatabase(
  user: string,
  moduleId: string,
  downloaded: string,
  key: string,
  unsettled: readonly string[] = [],
): Promise<void> {
  if ((await files.size(downloaded)) === 0) {
    const database = await openDatabase({ path: downloaded, key, create: true });
    await database.close();
  }
  await alone(databaseName(user, moduleId), async (slot) => {
    const path = getDbDownloadLocation(user, moduleId);
    await repeatWrites(downloaded, key, slot.writes);
    await takeAlong(path, downloaded, key, unsettled);
    await swapFile(path, downloaded);
    slot.writes = undefined;
  });
}

/** Answers whether there was a database to remove. */
export const removeDatabase = (user: string, moduleId: string): Promise<boolean> =>
  alone(databaseName(user, moduleId), async (slot) => {
    slot.writes = undefined;
    const path = getDbDownloadLocation(user, moduleId);
    if (!(await files.exists(path))) return false;
    await files.remove(path);
    await removeIfExists(journalOf(path));
    return true;
  });
