import type { Database, Row, Statement } from '../../../device/sqlite';
import { log } from './dbFileLocations';
import { phoneMarks } from './phoneMarks';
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

/** What both files have a place for: the server may have changed its tables. */
async function commonTables(old: Database, replacement: Database): Promise<Tables> {
  const there = await tablesOf(replacement);
  const common = [...(await tablesOf(old))].map(([table, columns]) => {
    const known = new Set(there.get(table));
    return [table, columns.filter((column) => known.has(column))] as const;
  });
  return new Map(common.filter(([, columns]) => columns.length > 0));
}

/** The rows that the server may not know, as they stand in the old file, without those that it does know. */
async function missingRows(
  old: Database,
  replacement: Database,
  tables: Tables,
  { added, unsettled }: Successor,
): Promise<RowsByTable> {
  const missing = new Map<string, readonly Row[]>();
  for (const [table, columns] of tables) {
    const hasIds = columns.includes('user_def22');
    const rowIds = added.get(table) ?? [];
    if (rowIds.length === 0 && !(hasIds && unsettled.length > 0)) continue;
    const { rows } = await old.run(
      `SELECT ${listed(columns)} FROM "${table}" WHERE rowid ${AMONG}${hasIds ? ` OR user_def22 ${AMONG}` : ''} ORDER BY rowid`,
      [rowIds, ...(hasIds ? [unsettled] : [])].map((ids) => JSON.stringify(ids)),
    );
    const ids = JSON.stringify(rows.flatMap(({ user_def22 }) => user_def22 ?? []));
    const known = hasIds
      ? (await replacement.run(`SELECT user_def22 FROM "${table}" WHERE user_def22 ${AMONG}`, [ids])).rows
      : [];
    const knownIds = new Set(known.map(({ user_def22 }) => user_def22));
    missing.set(
      table,
      rows.filter(({ user_def22 }) => !knownIds.has(user_def22 ?? null)),
    );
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
 * Takes along into the replacement of a database what the server does not have yet. Without it an order would be gone
 * from the lists until it is sent, and its refusal would find no row to stand in.
 */
export async function carryOver(old: Database, replacement: Database, successor: Successor): Promise<void> {
  const tables = await commonTables(old, replacement);
  const rows = await missingRows(old, replacement, tables, successor);
  const additions = inserts(await withNumbersOf(replacement, old, tables, rows));
  const marks = await phoneMarks(old, tables, successor.unsettled);
  const results = await replacement.transaction([...additions, ...marks]);
  const refused = results.slice(0, additions.length).filter(({ rowsAffected }) => rowsAffected === 0);
  if (refused.length > 0) log.error(`The new database had no place for ${refused.length} rows of the old one`);
}
