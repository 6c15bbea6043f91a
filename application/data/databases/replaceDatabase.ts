import { files } from '../../../device/files';
import { type Database, openDatabase } from '../../../device/sqlite';
import { carryOver } from './carryOver';
import { isStorageFailure } from './DatabaseError';
import { alone } from './databaseGate';
import { databaseName } from './databaseName';
import { getDbDownloadLocation, log } from './dbFileLocations';
import type { Successor, Unsettled } from './successor';
import { journalOf, removeIfExists, swapFile } from './swapFiles';

/** Answers whether the old file was there and could be read. */
async function copyFromOld(path: string, replacement: Database, key: string, successor: Successor): Promise<boolean> {
  if (!(await files.exists(path))) return false;
  try {
    const old = await openDatabase({ path, key });
    await carryOver(old, replacement, successor).finally(old.close);
    return true;
  } catch (error) {
    if (isStorageFailure(error)) throw error;
    // The old file is damaged, or a new PIN has made it unreadable. The new file replaces it all the same.
    log.error(error);
    return false;
  }
}

async function writeAgain(replacement: Database, changes: Unsettled['changes']): Promise<void> {
  for (const statements of changes) {
    try {
      await replacement.transaction(statements);
    } catch (error) {
      if (isStorageFailure(error)) throw error;
      // A change that the new file has no place for must not keep out the others.
      log.error(error);
    }
  }
}

/**
 * Puts a downloaded file in the place of the user's database. Statements wait meanwhile, and then run on the new file.
 * An empty file becomes an empty database that only the key opens. What the server has not carried out is copied from
 * the old file, or else written again by its `changes`.
 */
export async function replaceDatabase(
  user: string,
  moduleId: string,
  downloaded: string,
  key: string,
  { ids, changes }: Unsettled = { ids: [], changes: [] },
): Promise<void> {
  // An app that was killed while it wrote into an earlier download left a journal. It would ruin this one.
  await removeIfExists(journalOf(downloaded));
  const isEmpty = (await files.size(downloaded)) === 0;
  await alone(databaseName(user, moduleId), async (slot) => {
    const path = getDbDownloadLocation(user, moduleId);
    const { unsettled = [], added = new Map() } = slot.successor ?? {};
    const successor = { unsettled: [...unsettled, ...ids], added };
    const replacement = await openDatabase({ path: downloaded, key, create: isEmpty });
    try {
      if (!(await copyFromOld(path, replacement, key, successor))) await writeAgain(replacement, changes);
    } finally {
      await replacement.close();
    }
    await swapFile(path, downloaded);
    slot.successor = undefined;
  });
}

/** Answers whether there was a database to remove. */
export const removeDatabase = (user: string, moduleId: string): Promise<boolean> =>
  alone(databaseName(user, moduleId), async () => {
    const path = getDbDownloadLocation(user, moduleId);
    if (!(await files.exists(path))) return false;
    await files.remove(path);
    await removeIfExists(journalOf(path));
    return true;
  });
