import type { Database, Row, SqlValue } from '../../../device/sqlite';
import { isKept } from './keptRows';
import { CORRELATION_ID, GIVEN_OUT_BY, isNegated } from './returns';
import { AMONG, type RowsByTable, type Tables } from './rows';

const COLUMNS = Object.keys(GIVEN_OUT_BY) as (keyof typeof GIVEN_OUT_BY)[];

/** For each old number that changes, its number in the new file. */
type Renumbering = ReadonlyMap<string, SqlValue>;

const numbersNamed = (rows: RowsByTable, column: string): SqlValue[] =>
  [...rows].flatMap(([table, all]) =>
    all.flatMap(({ [column]: number }) => {
      if (number === undefined || number === null) return [];
      return isNegated(table, column) ? -Number(number) : number;
    }),
  );

async function select(database: Database, what: string, table: string, column: string, among: readonly SqlValue[]) {
  const sql = `SELECT ${what} FROM ${table} WHERE ${column} ${AMONG}`;
  return (await database.run(sql, [JSON.stringify(among)])).rows;
}

/** The server keeps the correlation id of a row that it takes over, but may give the row another number. */
async function numbersByServer(old: Database, replacement: Database, column: string, table: string, rows: RowsByTable) {
  const what = `${column} AS number, ${CORRELATION_ID} AS id`;
  const before = await select(old, what, table, column, numbersNamed(rows, column));
  const ids = before.flatMap(({ id }) => id ?? []);
  const now = new Map(
    (await select(replacement, what, table, CORRELATION_ID, ids)).map(({ id, number }) => [id, number]),
  );
  return before.flatMap(({ id, number }): [string, SqlValue][] => {
    const given = now.get(id ?? null);
    return given === undefined ? [] : [[String(number), given]];
  });
}

/** The phone gave out numbers that stand for something else in the new file. They get free ones. */
async function numbersByPhone(replacement: Database, column: string, table: string, own: readonly Row[]) {
  const numbers = own.flatMap(({ [column]: number }) => number ?? []);
  const taken = await select(replacement, `DISTINCT ${column} AS number`, table, column, numbers);
  if (taken.length === 0) return [];
  const as = `CAST(${column} AS INTEGER)`;
  const { rows } = await replacement.run(`SELECT min(${as}) AS least, max(${as}) AS most FROM ${table}`);
  let least = Math.min(Number(rows[0]?.least), ...numbers.map(Number));
  let most = Math.max(Number(rows[0]?.most), ...numbers.map(Number));
  return taken.map(({ number }): [string, SqlValue] => {
    const free = Number(number) < 0 ? --least : ++most;
    return [String(number), typeof number === 'string' ? String(free) : free];
  });
}

/** The phone's own tables stay as they are: they hold the numbers that it gave out. */
function renumbered(table: string, row: Row, renumberings: ReadonlyMap<string, Renumbering>): Row {
  if (isKept(table)) return row;
  const changed: Record<string, SqlValue> = {};
  for (const [column, renumbering] of renumberings) {
    const { [column]: number } = row;
    const sign = isNegated(table, column) ? -1 : 1;
    const next = renumbering.get(String(sign < 0 ? -Number(number) : number));
    if (next !== undefined) changed[column] = sign < 0 ? -Number(next) : next;
  }
  return { ...row, ...changed };
}

/** Renumbers rows of the old file, so that their numbers mean the same in the new one. */
export async function withNumbersOf(
  replacement: Database,
  old: Database,
  tables: Tables,
  rows: RowsByTable,
): Promise<RowsByTable> {
  const renumberings = new Map<string, Renumbering>();
  for (const column of COLUMNS) {
    const table = GIVEN_OUT_BY[column];
    const columns = tables.get(table) ?? [];
    if (!columns.includes(column)) continue;
    const renumbering = new Map(await numbersByPhone(replacement, column, table, rows.get(table) ?? []));
    if (columns.includes(CORRELATION_ID)) {
      for (const [number, given] of await numbersByServer(old, replacement, column, table, rows)) {
        renumbering.set(number, given);
      }
    }
    renumberings.set(column, renumbering);
  }
  return new Map([...rows].map(([table, all]) => [table, all.map((row) => renumbered(table, row, renumberings))]));
}
