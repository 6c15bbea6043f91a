import type { Database, Row, SqlParameter, SqlResult } from '../../../device/sqlite';
import { requireActiveDb } from '../databases/activeDescriptor';
import { withOpenDatabase } from '../databases/openDatabases';

export interface ModifyResult {
  /** The row id of the row that an INSERT added. */
  readonly insertId?: number;
  readonly rowsAffected: number;
}

export type Parameters = readonly SqlParameter[];

const onActiveDatabase = async <Result>(work: (database: Database) => Promise<Result>): Promise<Result> =>
  withOpenDatabase(requireActiveDb(), work);

/** Runs one statement on the active module database and answers all that the database tells of it. */
export const executeSqlQuery = (sql: string, parameters: Parameters = []): Promise<SqlResult> =>
  onActiveDatabase((database) => database.run(sql, parameters));

/** Runs all statements or none. The i-th one gets the i-th parameters. */
export const executeSqlQueriesWithTransaction = (
  statements: readonly string[],
  parameters: readonly Parameters[] = [],
): Promise<readonly SqlResult[]> =>
  onActiveDatabase((database) =>
    database.transaction(statements.map((sql, index) => ({ sql, parameters: parameters[index] }))),
  );

const modification = ({ insertId, rowsAffected }: SqlResult): ModifyResult =>
  insertId === undefined ? { rowsAffected } : { insertId, rowsAffected };

/** Statements on the active module database. */
export const sqlStorage = {
  fetchDataFromLocalStorage: async <Shape = Row>(sql: string, parameters?: Parameters): Promise<Shape[]> =>
    (await executeSqlQuery(sql, parameters)).rows as Shape[],

  /**
   * Reads the named columns of many thousand rows. They come as one text, which takes a fraction of the time that as
   * many single values need. If a caller's rows need a column that is not named, the compiler says so.
   */
  fetchLongList: async <Column extends string>(
    sql: string,
    columns: readonly Column[],
    parameters?: Parameters,
    // biome-ignore lint/suspicious/noExplicitAny: each column has its own type of value.
  ): Promise<Record<Column, any>[]> => {
    const values = columns.map((column) => `"${column}"`).join();
    const list = `SELECT json_group_array(json_array(${values})) AS list FROM (${sql})`;
    const rows: unknown[][] = JSON.parse(String((await executeSqlQuery(list, parameters)).rows[0]?.list));
    return rows.map((row) => {
      const record = {} as Record<Column, unknown>;
      // A phone has no compiler: `entries()` takes it several times as long.
      columns.forEach((column, index) => {
        record[column] = row[index];
      });
      return record;
    });
  },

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

  modifyDataInLocalStorage: async (sql: string, parameters?: Parameters): Promise<ModifyResult> =>
    modification(await executeSqlQuery(sql, parameters)),

  modifyDataInLocalStorageWithTransaction: async (
    statements: readonly string[],
    parameters?: readonly Parameters[],
  ): Promise<ModifyResult[]> => (await executeSqlQueriesWithTransaction(statements, parameters)).map(modification),
};
