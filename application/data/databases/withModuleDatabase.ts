import type { LoggedUser } from '../../../base/session';
import type { Database } from '../../../device/sqlite';
import { getDbForApplicationId } from './activeDb';
import { getActiveDb, requireActiveDb } from './activeDescriptor';
import type { DatabaseDescriptor } from './DatabaseDescriptor';
import { databaseName } from './databaseName';
import { checkDbExist, log } from './dbFileLocations';
import { closeDatabase, openDatabase } from './openDatabases';

type Owner = Pick<LoggedUser, 'signum' | 'pin'>;

async function descriptorFor(user?: Owner, moduleId?: string): Promise<DatabaseDescriptor> {
  const isOther = user && moduleId && getActiveDb().name !== databaseName(user.signum, moduleId);
  return isOther ? getDbForApplicationId(user.signum, user.pin, moduleId) : requireActiveDb();
}

/** Whether there is a database that `withModuleDatabase` can work on. */
export const hasModuleDatabase = async (user: Owner | undefined, moduleId: string | undefined): Promise<boolean> =>
  !user || !moduleId || checkDbExist(user.signum, moduleId);

/** Works on the user's database of one module, active or not. Without a module it takes the active one. */
export async function withModuleDatabase<Result>(
  user: Owner | undefined,
  moduleId: string | undefined,
  work: (database: Database) => Promise<Result>,
): Promise<Result> {
  const opened = await openDatabase(await descriptorFor(user, moduleId));
  try {
    return await opened.use(work);
  } finally {
    await closeDatabase(opened).catch((error) => log.warn(error));
  }
}
