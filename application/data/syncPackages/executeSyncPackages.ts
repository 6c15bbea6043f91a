import { Logger } from '../../../base/log/Logger';
import type { Database } from '../../../device/sqlite';
import { closeDatabase, getDbForApplicationId, isStorageFull, type OpenedDatabase, openDatabase } from '../databases';
import { isDownloadInProgress } from '../download/downloadDb';
import { extractModuleIdFromModuleInstanceId } from '../modules/moduleInstanceId';
import type { AtomicQuery, FailedPackage } from './atomicQueryService';

const logger = new Logger('DatabaseSyncDataSynchronizer');

/**
 * Stands in each module database and remembers, in the same transaction, which packages ran there. One whose
 * confirmation got lost comes again, and its statements must not run twice.
 */
const DONE = 'app_sync_packages';

async function runOnce(database: Database, { id, queryPackages }: AtomicQuery): Promise<void> {
  await database.script([`CREATE TABLE IF NOT EXISTS ${DONE} (id TEXT PRIMARY KEY)`]);
  const { rows } = await database.run(`SELECT id FROM ${DONE} WHERE id = ?`, [String(id)]);
  if (rows.length > 0) return;
  const mark = `INSERT INTO ${DONE} (id) VALUES ('${String(id).replaceAll("'", "''")}')`;
  await database.script([mark, ...queryPackages]);
}

/** The databases that one run needs, each opened once. */
function databasesOf(user: string, pinHash: string) {
  const opened = new Map<string, Promise<OpenedDatabase>>();
  return {
    open: (moduleId: string): Promise<OpenedDatabase> => {
      const database = opened.get(moduleId) ?? getDbForApplicationId(user, pinHash, moduleId).then(openDatabase);
      opened.set(moduleId, database);
      return database;
    },
    close: async (): Promise<void> => {
      const closings = [...opened.values()].map(async (database) => closeDatabase(await database));
      await Promise.allSettled(closings);
    },
  };
}

export interface RunResult {
  readonly success: AtomicQuery['id'][];
  readonly failure: FailedPackage[];
  /** The run ended before its time. */
  isStorageFull?: true;
}

/**
 * Runs the packages in their order, each in one transaction. A bad one stops none of the others. What appears in
 * neither list did not run and comes again.
 */
export async function executeSyncPackages(
  packages: readonly AtomicQuery[],
  signum: string,
  pinHash: string,
): Promise<RunResult> {
  const user = signum.toUpperCase();
  const databases = databasesOf(user, pinHash);
  const result: RunResult = { success: [], failure: [] };
  // The server may have made the new file already: what went into the old one now would be missing there.
  const beingReplaced = new Set<string>();
  for (const each of packages) {
    const { id } = each;
    if (each.signum && each.signum.toUpperCase() !== user) {
      result.failure.push({ id, failMessage: 'Incorrect signum' });
      continue;
    }
    const moduleId = extractModuleIdFromModuleInstanceId(each.moduleInstanceId) ?? '';
    if (isDownloadInProgress(moduleId)) beingReplaced.add(moduleId);
    if (beingReplaced.has(moduleId)) continue;
    try {
      const database = await databases.open(moduleId);
      await database.use((opened) => runOnce(opened, each));
      result.success.push(id);
    } catch (error) {
      logger.error(error);
      // A failed package never comes again. This one and those after it can run once there is space.
      if (isStorageFull(error)) {
        result.isStorageFull = true;
        break;
      }
      result.failure.push({ id, failMessage: Logger.formatErrorLog(error) });
    }
  }
  await databases.close();
  return result;
}
