import { files } from '../../../device/files';
import { type Database, openDatabase } from '../../../device/sqlite';
import { carryOver } from './carryOver';
import { isStorageFailure } from './DatabaseError';
import { alone } from './databaseGate';
import { databaseName } from './databaseName';
import { getDbDownloadLocation, log } from './dbFileLocations';
import { indexesOf } from './indexes';
import type { Successor, Unsettled } from './successor';
import { journalOf, removeIfExists, swapFile } from './swapFiles';
import { writeEach } from './writeEach';

async function copyFromOld(path: string, replacement: Database, key: string, successor: Successor): Promise<void> {
  if (!(await files.exists(path))) return;
  try {
    const old = await openDatabase({ path, key });
    const copy = async () => {
      await carryOver(old, replacement, successor);
      await writeEach(replacement, await indexesOf(old));
    };
    await copy().finally(old.close);
  } catch (error) {
    if (isStorageFailure(error)) throw error;
    // The old file is damaged, or a new PIN has made it unreadable. The new file replaces it all the same.
    log.error(error);
  }
}

/**
 * Puts a downloaded file in the place of the user's database. Statements wait meanwhile, and then run on the new file.
 * An empty file becomes an empty database that only the key opens. What the server has not carried out is copied from
 * the old file. Its `changes` then write what could not be copied, and change nothing that is there.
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
    const successor = { unsettled: new Set([...unsettled, ...ids]), added };
    const replacement = await openDatabase({ path: downloaded, key, create: isEmpty });
    try {
      await copyFromOld(path, replacement, key, successor);
      await writeEach(replacement, changes);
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
