import type { Database, Row, SqlValue, Statement } from '../../../device/sqlite';
import { log } from './dbFileLocations';
import { isKept, KEPT_ROWS, makeKeptTables } from './keptRows';
import { phoneMarks } from './phoneMarks';
import { CORRELATION_ID, TIME_TO_LIST, WITHOUT_NUMBER } from './returns';
import { withNumbersOf } from './rowNumbers';
import { AMONG, listed, type RowsByTable, type Tables } from './rows';
import type { Successor } from './successor';

const COLUMNS = `SELECT lower(tables.name) AS "table", lower(columns.name) AS "column" FROM sqlite_master AS tables
  JOIN pragma_table_info(tables.name) AS columns WHERE tables.type = 'table'`;

async function tablesOf(database: Database): Promise<Tables> {
  const tables = new Map<string, string[]>();
  for (const { table, column } of (await database.run(COLUMNS)).rows) {
    const columns = tables.get(String(table)) ?? [];
    tables.set(String(table), [...columns, String(column)]);
  }
  return tables;
}

/** The tables and columns that both files have: the server may have changed its tables. */
async function commonTables(old: Database, replacement: Database): Promise<Tables> {
  const there = await tablesOf(replacement);
  const common = [...(await tablesOf(old))].map(([table, columns]) => {
    const known = new Set(there.get(table));
    return [table, columns.filter((column) => known.has(column))] as const;
  });
  return new Map(common.filter(([, columns]) => columns.length > 0));
}

/** Leaves out the rows whose correlation ids the new file has. */
async function withoutKnown(replacement: Database, table: string, rows: readonly Row[]): Promise<readonly Row[]> {
  const ids = rows.flatMap(({ [CORRELATION_ID]: id }) => id ?? []);
  if (ids.length === 0) return rows;
  const sql = `SELECT ${CORRELATION_ID} AS id FROM "${table}" WHERE ${CORRELATION_ID} ${AMONG}`;
  const known = new Set((await replacement.run(sql, [JSON.stringify(ids)])).rows.map(({ id }) => id));
  return rows.filter(({ [CORRELATION_ID]: id }) => !known.has(id));
}

/** The orders without a number that the new file lacks. */
async function ordersWithoutNumber(old: Database, replacement: Database, tables: Tables): Promise<readonly SqlValue[]> {
  const { table, key, columns, sql } = WITHOUT_NUMBER;
  if (!columns.every((column) => tables.get(table)?.includes(column))) return [];
  const { rows } = await old.run(sql, [new Date(Date.now() - TIME_TO_LIST).toISOString()]);
  return (await withoutKnown(replacement, table, rows)).flatMap(({ [key]: order }) => order ?? []);
}

/** The conditions that find a table's rows which the server may not know, each with the list that its SQL takes. */
function unknownRows(table: string, tables: Tables, { added, unsettled }: Successor, orders: readonly SqlValue[]) {
  if (isKept(table)) return [{ sql: 'TRUE' }];
  const has = (column: string) => tables.get(table)?.includes(column);
  return [
    ...(added.has(table) ? [{ sql: `rowid ${AMONG}`, list: added.get(table) }] : []),
    ...(has(CORRELATION_ID) ? [{ sql: `${CORRELATION_ID} ${AMONG}`, list: [...unsettled] }] : []),
    ...(has(WITHOUT_NUMBER.key) ? [{ sql: `${WITHOUT_NUMBER.key} ${AMONG}`, list: orders }] : []),
    ...(has('created_dttm') && tables.has(KEPT_ROWS) ? [{ sql: `created_dttm IN ${KEPT_ROWS}` }] : []),
  ];
}

/** Reads the rows that the server may not know from the old file, and leaves out those that the new file has. */
async function missingRows(
  old: Database,
  replacement: Database,
  tables: Tables,
  successor: Successor,
): Promise<RowsByTable> {
  const missing = new Map<string, readonly Row[]>();
  const orders = await ordersWithoutNumber(old, replacement, tables);
  for (const [table, columns] of tables) {
    const conditions = unknownRows(table, tables, successor, orders);
    if (conditions.length === 0) continue;
    const { rows } = await old.run(
      `SELECT ${listed(columns)} FROM "${table}" WHERE ${conditions.map(({ sql }) => sql).join(' OR ')} ORDER BY rowid`,
      conditions.flatMap(({ list }) => (list ? [JSON.stringify(list)] : [])),
    );
    missing.set(table, await withoutKnown(replacement, table, rows));
  }
  return missing;
}

const inserts = (rows: RowsByTable): Statement[] =>
  [...rows].flatMap(([table, all]) =>
    all.map((row) => {
      const columns = Object.keys(row).map((column) => `"${column}"`);
      const places = columns.map(() => '?');
      // One row that the new file refuses must not keep out the others.
      const sql = `INSERT OR IGNORE INTO "${table}" (${columns.join(', ')}) VALUES (${places.join(', ')})`;
      return { sql, parameters: Object.values(row) };
    }),
  );

/**
 * Copies what the server does not have yet from the old database into the new one. Otherwise an order would be gone
 * from the lists until it is sent, and its refusal would find no row to stand in.
 */
export async function carryOver(old: Database, replacement: Database, successor: Successor): Promise<void> {
  await makeKeptTables(old, replacement);
  const tables = await commonTables(old, replacement);
  const rows = await missingRows(old, replacement, tables, successor);
  const additions = inserts(await withNumbersOf(replacement, old, tables, rows));
  const marks = await phoneMarks(old, tables);
  const results = await replacement.transaction([...additions, ...marks]);
  const refused = results.slice(0, additions.length).filter(({ rowsAffected }) => rowsAffected === 0);
  if (refused.length > 0) log.error(`The new database had no place for ${refused.length} rows of the old one`);
}
