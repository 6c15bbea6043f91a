import type { Exclusively } from '../oneByOne';
import type { Database, SqlParameter, SqlResult, SqlValue, Statement } from './contract';

/** One handle of the platform's engine. Its user waits for each answer before the next question. */
export interface Connection {
  run(sql: string, parameters: readonly SqlValue[]): Promise<SqlResult>;
  /** Several statements at once, whose results nobody reads. */
  execute(sql: string): Promise<void>;
  close(): Promise<void>;
}

function plain(parameter: SqlParameter): SqlValue {
  if (parameter === undefined) return null;
  return typeof parameter === 'boolean' ? Number(parameter) : parameter;
}

/** The places of the parameters; and first whatever may hold a question mark that is none. */
const PLACES = /'[^']*'|"[^"]*"|--[^\n]*|\/\*[\s\S]*?\*\/|\?(\d*)/g;

/**
 * Whole numbers go as text, which the engine itself makes numbers of. Its libraries would hand them over as floating
 * point, large ones everywhere and an iPhone's all of them, and 1769850000000.0 is no request's id. The plus takes away
 * what the cast says of the type, so that the value compares like any other parameter.
 */
function bound(sql: string, parameters: readonly SqlParameter[]): readonly [sql: string, values: readonly SqlValue[]] {
  const values = parameters.map(plain);
  if (!values.some(Number.isSafeInteger)) return [sql, values];
  let last = 0;
  const text = sql.replace(PLACES, (found, number?: string) => {
    if (number === undefined) return found;
    const place = Number(number) || last + 1;
    last = Math.max(last, place);
    return Number.isSafeInteger(values[place - 1]) ? `+CAST(?${place} AS INTEGER)` : `?${place}`;
  });
  return [text, values.map((value) => (Number.isSafeInteger(value) ? String(value) : value))];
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

  const run = (sql: string, parameters: readonly SqlParameter[] = []) => connection.run(...bound(sql, parameters));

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
