import { globalStorage } from './globalStorage';
import { mongoStorage } from './mongoStorage';
import { executeSqlQueriesWithTransaction, executeSqlQuery, sqlStorage } from './sqlStorage';

export type { ModifyResult } from './sqlStorage';
export { executeSqlQueriesWithTransaction, executeSqlQuery, globalStorage, mongoStorage, sqlStorage };

/** The one way to the data kept on the phone. */
export const DataAccess = { sql: sqlStorage, mongo: mongoStorage, async: globalStorage };
