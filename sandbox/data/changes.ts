import { literal, type Row, type SqliteFile } from './sqlite';

const listed = (row: Row, between: string) =>
  Object.entries(row)
    .map(([column, value]) => `${column} = ${literal(value)}`)
    .join(between);

/**
 * Statements that give a row these values, on the phone that made it as well as on one that never saw it, and also when
 * they run twice. They change the row and do not replace it, because open screens still use it.
 */
export function upsert(table: string, key: Row, values: Row): string[] {
  const isKey = listed(key, ' AND ');
  const row = { ...key, ...values };
  const columns = Object.keys(row).join(', ');
  return [
    `UPDATE ${table} SET ${listed(values, ', ')} WHERE ${isKey}`,
    `INSERT INTO ${table} (${columns}) SELECT ${Object.values(row).map(literal).join(', ')} ` +
      `WHERE NOT EXISTS (SELECT 1 FROM ${table} WHERE ${isKey})`,
  ];
}

/**
 * Statements that write a whole table anew, as the server does with its contracts. The rows come in another order each
 * time, so a row id stands for another row afterwards.
 */
export async function rewritten(master: SqliteFile, table: string): Promise<string[]> {
  const rows = await master.all(`SELECT * FROM ${table} ORDER BY rowid DESC`);
  const values = rows.map((row) => `(${Object.values(row).map(literal).join(', ')})`);
  return [`DELETE FROM ${table}`, ...(rows.length > 0 ? [`INSERT INTO ${table} VALUES ${values.join(', ')}`] : [])];
}
