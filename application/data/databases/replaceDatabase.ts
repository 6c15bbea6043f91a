import { files } from '../../../device/files';
import { openDatabase } from '../../../device/sqlite';
import { alone } from './databaseGate';
import { databaseName } from './databaseName';
import { getDbDownloadLocation } from './dbFileLocations';
import { journalOf, removeIfExists, swapFile } from './swapFiles';
import { missingRows, writesOf } from './unsettledRows';
import { repeatWrites, type Writes, writeEach } from './writesMeanwhile';

/**
 * Takes along into the replacement of a database what the server does not have yet. Without it an order would be gone
 * from the lists until it is sent, and its refusal would find no row to stand in.
 */
async function carryOver(
  path: string,
  replacement: string,
  key: string,
  writes: Writes,
  unsettled: readonly string[],
): Promise<void> {
  if (writes.length === 0 && unsettled.length === 0) return;
  const database = await openDatabase({ path: replacement, key });
  try {
    const rows = await missingRows(path, key, database, unsettled);
    await repeatWrites(database, writes);
    await writeEach(database, writesOf(rows));
  } finally {
    await database.close();
  }
}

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
  // An app that was killed while it wrote into an earlier download left a journal, which would ruin this one.
  await removeIfExists(journalOf(downloaded));
  if ((await files.size(downloaded)) === 0) {
    const database = await openDatabase({ path: downloaded, key, create: true });
    await database.close();
  }
  await alone(databaseName(user, moduleId), async (slot) => {
    const path = getDbDownloadLocation(user, moduleId);
    await carryOver(path, downloaded, key, slot.writes ?? [], unsettled);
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
