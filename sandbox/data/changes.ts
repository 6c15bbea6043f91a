import { literal, type Row, type SqliteFile } from './sqlite';

/**
 * Statements that write a row, on the phone that made it as well as on one that never saw it, and also when they run
 * twice. The server replaces its rows and does not change them, so each gets another row id.
 */
export function replace(table: string, key: Row, values: Row): string[] {
  const isKey = Object.entries(key).map(([column, value]) => `${column} = ${literal(value)}`);
  const row = { ...key, ...values };
  return [
    `DELETE FROM ${table} WHERE ${isKey.join(' AND ')}`,
    `INSERT INTO ${table} (${Object.keys(row).join(', ')}) VALUES (${Object.values(row).map(literal).join(', ')})`,
  ];
}

/** Tables that the server writes anew when a user synchronises, and the condition that finds its own rows there. */
const WRITTEN_ANEW = {
  request: "request_id > '0'",
  request_line: "request_id > '0'",
  tolva_csul_places: 'TRUE',
  tolva_csul_parts: 'TRUE',
};

/** Statements that write these tables anew. The rows come in another order each time. */
export async function allAnew(master: SqliteFile): Promise<string[]> {
  const statements: string[] = [];
  for (const [table, isOwn] of Object.entries(WRITTEN_ANEW)) {
    const rows = await master.all(`SELECT * FROM ${table} WHERE ${isOwn} ORDER BY rowid DESC`);
    const values = rows.map((row) => `(${Object.values(row).map(literal).join(', ')})`);
    statements.push(`DELETE FROM ${table} WHERE ${isOwn}`);
    if (values.length > 0) statements.push(`INSERT INTO ${table} VALUES ${values.join(', ')}`);
  }
  return statements;
}
