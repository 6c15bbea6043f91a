import type { Row } from '../../../device/sqlite';

/** The columns of each table, all in lower case. */
export type Tables = ReadonlyMap<string, readonly string[]>;
export type RowsByTable = ReadonlyMap<string, readonly Row[]>;

/** Takes its list as one parameter, in JSON. */
export const AMONG = 'IN (SELECT value FROM json_each(?))';

/** Selects the columns under exactly these names, even if the file writes them in upper case. */
export const listed = (columns: readonly string[]): string =>
  columns.map((column) => `"${column}" AS "${column}"`).join(', ');
