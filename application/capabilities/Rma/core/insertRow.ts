import type { SqlParameter, Statement } from '../../../../device/sqlite';

/**
 * Adds a row, whose fields are named like the columns. If there is one with the same correlation id, that one stays:
 * the server may have written it.
 */
export const insertRow = (
  table: string,
  row: Readonly<Record<string, SqlParameter>> & { readonly user_def22: string },
): Statement => ({
  sql: `INSERT INTO ${table} (${Object.keys(row).join(', ')}) SELECT ${Object.keys(row)
    .map(() => '?')
    .join(', ')} WHERE NOT EXISTS (SELECT 1 FROM ${table} WHERE user_def22 = ?)`,
  parameters: [...Object.values(row), row.user_def22],
});
