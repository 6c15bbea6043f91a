import type { Exclusively } from '../oneByOne';
import type { Database, SqlParameter, SqlResult, SqlValue, Statement } from './contract';

/** One connection to the platform's engine. Wait for each answer before the next call. */
export interface Connection {
  run(sql: string, parameters: readonly SqlValue[]): Promise<SqlResult>;
  /** Runs several statements at once, and answers none of their results. */
  execute(sql: string): Promise<void>;
  close(): Promise<void>;
}

function plain(parameter: SqlParameter): SqlValue {
  if (parameter === undefined) return null;
  return typeof parameter === 'boolean' ? Number(parameter) : parameter;
}

/** Finds the places of the parameters. What may hold another question mark is matched first. */
const PLACES = /'[^']*'|"[^"]*"|--[^\n]*|\/\*[\s\S]*?\*\/|\?(\d*)/g;

/**
 * Binds whole numbers as text, and has the engine make numbers of them. Its libraries would pass large ones as floating
 * point, and an iPhone's all of them: but 1769850000000.0 is no request's id. The plus removes the type that the cast
 * adds, so that the value compares like any other parameter.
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

/** A long script goes to the engine in pieces of so many characters. */
const PIECE = 256 * 1024;

function* pieces(statements: readonly string[]): Generator<string> {
  let piece = '';
  for (const statement of statements) {
    // If the statement ends with a comment, the line break ends that.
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
        // After some failures, such as a full storage, the engine has already rolled back.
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

/** Unlocks a new connection and reads once, since a wrong key only shows then. An empty file would prove any key. */
export async function unlock(connection: Connection, key: string | undefined, create: boolean): Promise<void> {
  if (key) await connection.execute(`PRAGMA key = '${key.replaceAll("'", "''")}'`);
  // An empty file opens with any key until its first page is written.
  if (create) await connection.execute('PRAGMA user_version = 0');
  const { rows } = await connection.run('PRAGMA page_count', []);
  if (!rows[0]?.page_count) throw new Error('The database is empty');
  // Eight megabytes of pages stay decrypted. By itself the engine keeps two, and decrypts a long list again each time.
  await connection.execute('PRAGMA cache_size = -8192');
}

/** The engine keeps the count of an earlier statement, so it is only read after one that changes rows. */
export function changesRows(sql: string): { readonly rows: boolean; readonly inserts: boolean } {
  const text = sql.replace(/^(?:\s+|--[^\n]*\n|\/\*[\s\S]*?\*\/)+/, '');
  const verb = (/^with\b/i.test(text) ? /\)\s*(insert|replace|update|delete)\b/i : /^(insert|replace|update|delete)\b/i)
    .exec(text)?.[1]
    ?.toLowerCase();
  return { rows: verb !== undefined, inserts: verb === 'insert' || verb === 'replace' };
}
