import { literal, type Row } from './sqlite';

const listed = (row: Row, between: string) =>
  Object.entries(row)
    .map(([column, value]) => `${column} = ${literal(value)}`)
    .join(between);

/**
 * Statements that bring one row to these values wherever they run: on the phone that made the row, on a phone that
 * never saw it, and a second time. The row is changed, not replaced, because open screens hold on to it.
 */
export function bring(table: string, key: Row, values: Row): string[] {
  const isKey = listed(key, ' AND ');
  const row = { ...key, ...values };
  const columns = Object.keys(row).join(', ');
  return [
    `UPDATE ${table} SET ${listed(values, ', ')} WHERE ${isKey}`,
    `INSERT INTO ${table} (${columns}) SELECT ${Object.values(row).map(literal).join(', ')} ` +
      `WHERE NOT EXISTS (SELECT 1 FROM ${table} WHERE ${isKey})`,
  ];
}
