import type { LoggedUser } from '../../../base/session';
import type { Database } from '../../../device/sqlite';
import { getDbForApplicationId } from './activeDb';
import { getActiveDb } from './activeDescriptor';
import { databaseName } from './databaseName';
import { closeDatabase, openDatabase, withOpenDatabase } from './openDatabases';

type Work<Result> = (database: Database) => Promise<Result>;

/** Works on the user's database of one module, which need not be the active one. Without a module it is that one. */
export async function withModuleDatabase<Result>(
  user: Pick<LoggedUser, 'signum' | 'pin'> | undefined,
  moduleId: string | undefined,
  work: Work<Result>,
): Promise<Result> {
  const { name, key = '' } = getActiveDb();
  if (name && (!user || !moduleId || name === databaseName(user.signum, moduleId))) {
    return withOpenDatabase({ name, location: 'default', key }, work);
  }
  if (!user || !moduleId) throw new Error('No module database is active: nobody has signed in yet');
  const opened = await openDatabase(await getDbForApplicationId(user.signum, user.pin, moduleId));
  try {
    return await opened.use(work);
  } finally {
    await closeDatabase(opened);
  }
}
