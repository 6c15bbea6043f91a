import type { SqlParameter, Statement } from '../../../../device/sqlite';

/** Adds a row: its fields are named as the columns. */
export const insertRow = (table: string, row: Readonly<Record<string, SqlParameter>>): Statement => ({
  sql: `INSERT INTO ${table} (${Object.keys(row).join(', ')}) VALUES (${Object.keys(row)
    .map(() => '?')
    .join(', ')})`,
  parameters: Object.values(row),
});
