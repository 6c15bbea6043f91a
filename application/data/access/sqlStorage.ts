import type { Database, Row, SqlParameter, SqlResult } from '../../../device/sqlite';
import { getActiveDb } from '../databases/activeDescriptor';
import { withOpenDatabase } from '../databases/openDatabases';

export interface ModifyResult {
  /** The row id of the row that an INSERT added. */
  readonly insertId?: number;
  readonly rowsAffected: number;
}

export type Parameters = readonly SqlParameter[];

function onActiveDatabase<Result>(work: (database: Database) => Promise<Result>): Promise<Result> {
  const { name, key = '' } = getActiveDb();
  if (!name) return Promise.reject(new Error('No module database is active: nobody has signed in yet'));
  return withOpenDatabase({ name, location: 'default', key }, work);
}

const modification = ({ insertId, rowsAffected }: SqlResult): ModifyResult =>
  insertId === undefined ? { rowsAffected } : { insertId, rowsAffected };

/** Statements on the active module database. */
export const sqlStorage = {
  fetchDataFromLocalStorage: <Shape = Row>(sql: string, parameters: Parameters = []): Promise<Shape[]> =>
    onActiveDatabase(async (database) => (await database.run(sql, parameters)).rows as Shape[]),

  fetchDataFromLocalStorageWithoutTransaction: <Shape = Row>(
    statements: readonly string[],
    parameters: readonly Parameters[] = [],
  ): Promise<Shape[][]> =>
    onActiveDatabase(async (database) => {
      const results: Shape[][] = [];
      for (const [index, sql] of statements.entries()) {
        results.push((await database.run(sql, parameters[index])).rows as Shape[]);
      }
      return results;
    }),

  modifyDataInLocalStorage: (sql: string, parameters: Parameters = []): Promise<ModifyResult> =>
    onActiveDatabase(async (database) => modification(await database.run(sql, parameters))),

  modifyDataInLocalStorageWithTransaction: (
    statements: readonly string[],
    parameters: readonly Parameters[] = [],
  ): Promise<ModifyResult[]> =>
    onActiveDatabase(async (database) => {
      const results = await database.transaction(
        statements.map((sql, index) => ({ sql, parameters: parameters[index] })),
      );
      return results.map(modification);
    }),
};
