import type { Row, SqliteFile, Value } from './sqlite';

/** Collects rows for a database. The first row of each table decides its columns. */
export class Rows {
  private readonly byTable = new Map<string, Row[]>();

  add(table: string, row: Row): void {
    const rows = this.byTable.get(table);
    if (rows) rows.push(row);
    else this.byTable.set(table, [row]);
  }

  async storeIn(file: SqliteFile): Promise<void> {
    for (const [table, rows] of this.byTable) {
      const columns = Object.keys(rows[0] ?? {});
      const places = columns.map(() => '?').join(', ');
      const values = (row: Row): Value[] => columns.map((column) => row[column] ?? null);
      await file.each(`INSERT INTO ${table} (${columns.join(', ')}) VALUES (${places})`, rows.map(values));
    }
  }
}
