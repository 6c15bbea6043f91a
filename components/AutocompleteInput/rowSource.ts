export type Row = Readonly<Record<string, unknown>>;
type RowSource = (sql: string) => Promise<readonly Row[]>;

let source: RowSource | undefined;

/** Start-up calls this, since the kit may not know the database. */
export const setRowSource = (rowSource: RowSource): void => {
  source = rowSource;
};

export async function fetchRows(sql: string): Promise<readonly Row[]> {
  if (!source) throw new Error('Nothing has been said about where rows come from.');
  return source(sql);
}
