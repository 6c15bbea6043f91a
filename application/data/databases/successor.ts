import type { Database, SqlResult, Statement } from '../../../device/sqlite';
import { together } from './databaseGate';
import { databaseName } from './databaseName';

/** What was changed in a database and the server has not carried out. */
export interface Unsettled {
  /** The correlation ids of the changed rows, among others. */
  readonly ids: readonly string[];
  /** For each change, oldest first, the statements that write it into a file which lacks it. */
  readonly changes: readonly (readonly Statement[])[];
}

/** What the server may not know yet when it makes the new file of a database. */
export interface Successor {
  /** The correlation ids of the changes that were still on their way to the server when the file was asked for. */
  readonly unsettled: readonly string[];
  /** The row ids of what the user has added since, by table. */
  readonly added: Map<string, number[]>;
}

const tableOf = (sql: string) => /\binto\s+"?(\w+)/i.exec(sql)?.[1]?.toLowerCase();

/**
 * Notes the rows that are added to a database while its new file is on its way. It leaves out those of scripts: they
 * come from the server, which sends them again for the new file.
 */
export function noteAddedRows(database: Database, successor: () => Successor | undefined): Database {
  const note = (sql = '', { insertId, rowsAffected }: SqlResult) => {
    const table = insertId === undefined ? undefined : tableOf(sql);
    const added = successor()?.added;
    if (!added || !table || insertId === undefined) return;
    // The rows that one statement adds have consecutive ids.
    const rowIds = Array.from({ length: rowsAffected }, (_, index) => insertId - index);
    added.set(table, [...(added.get(table) ?? []), ...rowIds]);
  };
  return {
    ...database,
    run: async (sql, parameters) => {
      const result = await database.run(sql, parameters);
      note(sql, result);
      return result;
    },
    transaction: async (statements) => {
      const results = await database.transaction(statements);
      for (const [index, result] of results.entries()) note(statements[index]?.sql, result);
      return results;
    },
  };
}

/** The server is about to make a new file. It may lack the rows of these correlation ids, and all later ones. */
export const expectSuccessor = (user: string, moduleId: string, unsettled: readonly string[]): Promise<void> =>
  together(databaseName(user, moduleId), async (slot) => {
    slot.successor = { unsettled, added: new Map() };
  });

/** Notes that no new file comes, and the present one stays. */
export const giveUpSuccessor = (user: string, moduleId: string): Promise<void> =>
  together(databaseName(user, moduleId), async (slot) => {
    slot.successor = undefined;
  });
