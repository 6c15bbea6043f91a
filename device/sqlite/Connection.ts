import type { Exclusively } from '../oneByOne';
import type { Database, SqlParameter, SqlResult, SqlValue, Statement } from './contract';

/** One handle of the platform's engine. Its user waits for each answer before the next question. */
export interface Connection {
  run(sql: string, parameters: readonly SqlValue[]): Promise<SqlResult>;
  /** Several statements at once, whose results nobody reads. */
  execute(sql: string): Promise<void>;
  close(): Promise<void>;
}

const MAX_INTEGER = 2 ** 31;

/**
 * Large whole numbers go as text: the engines' libraries hand them over as floating point, and 1769850000000.0 is no
 * request's id. A numeric column turns the text back into a number.
 */
function bound(parameter: SqlParameter): SqlValue {
  if (parameter === undefined) return null;
  if (typeof parameter === 'boolean') return Number(parameter);
  return Number.isInteger(parameter) && Math.abs(Number(parameter)) >= MAX_INTEGER ? String(parameter) : parameter;
}

/** So many characters of a long script go to the engine at once. */
const PIECE = 256 * 1024;

function* pieces(statements: readonly string[]): Generator<string> {
  let piece = '';
  for (const statement of statements) {
    // The line break ends a comment that a statement closes with.
    piece += `${statement}\n;`;
    if (piece.length >= PIECE) {
      yield piece;
      piece = '';
    }
  }
  if (piece) yield piece;
}

/** What both platforms' databases have in common. */
export function databaseOn(connection: Connection, exclusively: Exclusively): Database {
  let closed = false;

  const ask = <Result>(work: () => Promise<Result>): Promise<Result> =>
    closed ? Promise.reject(new Error('The database is closed')) : exclusively(work);

  const run = (sql: string, parameters: readonly SqlParameter[] = []) => connection.run(sql, parameters.map(bound));

  const inTransaction = <Result>(work: () => Promise<Result>): Promise<Result> =>
    ask(async () => {
      await connection.execute('BEGIN IMMEDIATE');
      try {
        const result = await work();
        await connection.execute('COMMIT');
        return result;
      } catch (error) {
        // After some failures, such as a full storage, the engine has rolled back by itself.
        await connection.execute('ROLLBACK').catch(() => {});
        throw error;
      }
    });

  return {
    run: (sql, parameters) => ask(() => run(sql, parameters)),
    transaction: (statements: readonly Statement[]) =>
      inTransaction(async () => {
        const results: SqlResult[] = [];
        for (const { sql, parameters } of statements) results.push(await run(sql, parameters));
        return results;
      }),
    script: (statements) =>
      inTransaction(async () => {
        for (const piece of pieces(statements)) await connection.execute(piece);
      }),
    close: () => {
      const closing = ask(() => connection.close());
      closed = true;
      return closing;
    },
  };
}

/** Unlocks a fresh connection, and reads once: only then does a wrong key show. */
export async function unlock(connection: Connection, key: string | undefined, create: boolean): Promise<void> {
  if (key) await connection.execute(`PRAGMA key = '${key.replaceAll("'", "''")}'`);
  // An empty file opens with any key. Writing its first page ends that.
  if (create) await connection.execute('PRAGMA user_version = 0');
  await connection.run('SELECT count(*) FROM sqlite_master', []);
}

/** The count of an earlier statement stays in the engine, so it is read only for those that change rows. */
export function changesRows(sql: string): { readonly rows: boolean; readonly inserts: boolean } {
  const text = sql.replace(/^(?:\s+|--[^\n]*\n|\/\*[\s\S]*?\*\/)+/, '');
  const verb = (/^with\b/i.test(text) ? /\)\s*(insert|replace|update|delete)\b/i : /^(insert|replace|update|delete)\b/i)
    .exec(text)?.[1]
    ?.toLowerCase();
  return { rows: verb !== undefined, inserts: verb === 'insert' || verb === 'replace' };
}
