import { Logger } from '../../../base/log/Logger';
import type { Database } from '../../../device/sqlite';
import { databaseName, isStorageFailure, isSuccessorExpected } from '../databases';
import { withModuleDatabase } from '../databases/withModuleDatabase';
import { extractModuleIdFromModuleInstanceId } from '../modules/moduleInstanceId';
import type { AtomicQuery, FailedPackage } from './atomicQueryService';

const logger = new Logger('DatabaseSyncDataSynchronizer');

/**
 * This table of each module database remembers which packages ran there. Each is noted in the transaction that runs it.
 * If its confirmation gets lost, it comes again, and its statements must not run twice.
 */
const DONE = 'app_sync_packages';

async function runOnce(database: Database, { id, queryPackages }: AtomicQuery): Promise<void> {
  await database.script([`CREATE TABLE IF NOT EXISTS ${DONE} (id TEXT PRIMARY KEY)`]);
  const { rows } = await database.run(`SELECT id FROM ${DONE} WHERE id = ?`, [String(id)]);
  if (rows.length > 0) return;
  const mark = `INSERT INTO ${DONE} (id) VALUES ('${String(id).replaceAll("'", "''")}')`;
  await database.script([mark, ...queryPackages]);
}

export interface RunResult {
  readonly success: readonly AtomicQuery['id'][];
  readonly failure: readonly FailedPackage[];
  /** The storage failed. The packages that could not run are in neither list, and come again. */
  readonly isInterrupted: boolean;
  /** The modules whose file is about to be replaced. Their packages are in neither list: the new one needs them. */
  readonly replaced: readonly string[];
}

const NOTHING: RunResult = { success: [], failure: [], isInterrupted: false, replaced: [] };

const failed = ({ id }: AtomicQuery, error: unknown): FailedPackage => ({
  id,
  failMessage: Logger.formatErrorLog(error),
});

/** Each package takes effect whole or not at all. A bad one does not stop the others, a failing storage does. */
async function runInOrder(database: Database, packages: readonly AtomicQuery[]): Promise<RunResult> {
  const success: AtomicQuery['id'][] = [];
  const failure: FailedPackage[] = [];
  for (const each of packages) {
    try {
      await runOnce(database, each);
      success.push(each.id);
    } catch (error) {
      logger.error(error);
      if (isStorageFailure(error)) return { ...NOTHING, success, failure, isInterrupted: true };
      failure.push(failed(each, error));
    }
  }
  return { ...NOTHING, success, failure };
}

async function runOnModule(user: string, pin: string, moduleId = '', packages: readonly AtomicQuery[]) {
  let isReplaced = false;
  let result = NOTHING;
  try {
    if (!moduleId) throw new Error('The package names no module');
    isReplaced = isSuccessorExpected(databaseName(user, moduleId));
    // All in one piece of work: a new file that came in between would get the later ones before the earlier ones.
    result = await withModuleDatabase({ signum: user, pin }, moduleId, (database) => runInOrder(database, packages));
  } catch (error) {
    logger.error(error);
    result = isStorageFailure(error)
      ? { ...NOTHING, isInterrupted: true }
      : { ...NOTHING, failure: packages.map((each) => failed(each, error)) };
  }
  return isReplaced ? { ...NOTHING, isInterrupted: result.isInterrupted, replaced: [moduleId] } : result;
}

/** Runs the packages, those of each database in their order. */
export async function executeSyncPackages(
  packages: readonly AtomicQuery[],
  signum: string,
  pinHash: string,
): Promise<RunResult> {
  const user = signum.toUpperCase();
  const isOwn = ({ signum: owner }: AtomicQuery) => !owner || owner.toUpperCase() === user;
  const byModule = new Map<string | undefined, AtomicQuery[]>();
  for (const each of packages.filter(isOwn)) {
    const moduleId = extractModuleIdFromModuleInstanceId(each.moduleInstanceId);
    byModule.set(moduleId, [...(byModule.get(moduleId) ?? []), each]);
  }
  const foreign = packages.filter((each) => !isOwn(each));
  const results: RunResult[] = [
    { ...NOTHING, failure: foreign.map(({ id }) => ({ id, failMessage: 'Incorrect signum' })) },
  ];
  for (const [moduleId, own] of byModule) results.push(await runOnModule(user, pinHash, moduleId, own));
  return {
    success: results.flatMap(({ success }) => success),
    failure: results.flatMap(({ failure }) => failure),
    isInterrupted: results.some(({ isInterrupted }) => isInterrupted),
    replaced: results.flatMap(({ replaced }) => replaced),
  };
}
