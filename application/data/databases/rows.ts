import type { Row } from '../../../device/sqlite';

/** The columns of each table, all in lower case. */
export type Tables = ReadonlyMap<string, readonly string[]>;
export type RowsByTable = ReadonlyMap<string, readonly Row[]>;

/** Takes a list as JSON. */
export const AMONG = 'IN (SELECT value FROM json_each(?))';

/** Names the values as asked for, however the file writes its columns. */
export const listed = (columns: readonly string[]): string =>
  columns.map((column) => `"${column}" AS "${column}"`).join(', ');
