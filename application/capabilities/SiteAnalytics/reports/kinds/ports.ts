const LETTERS = ['A', 'B', 'C', 'D', 'E', 'F', 'G', 'H'] as const;

export type PortLetter = (typeof LETTERS)[number];

/** The ports that get a column: as many as the row with the most ports needs. */
export function portsOf<Row>(rows: readonly Row[], count: (row: Row) => number | undefined): readonly PortLetter[] {
  const most = rows.reduce((max, row) => Math.max(max, count(row) ?? 0), 0);
  return LETTERS.slice(0, most);
}
