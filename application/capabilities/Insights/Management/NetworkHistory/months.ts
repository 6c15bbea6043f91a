import type { NetworkRow, NetworkYear } from '../core/reportRecords';

/** A column of the grid. */
export interface MonthColumn {
  /** The key of its counts in the rows. */
  readonly key: string;
  readonly year: string;
  readonly name: string;
  readonly isShaded: boolean;
}

const NAMES = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'];

/** Reads a month in any form that the service may choose: "202601", "2026-1" or "Jan 2026". */
function monthIn(text: string): string | undefined {
  const [year = ''] = /20\d\d/.exec(text) ?? [];
  const rest = text.replace(year, ' ').toLowerCase();
  const month = NAMES.findIndex((name) => rest.includes(name)) + 1 || Number(/\d{1,2}/.exec(rest)?.[0]);
  return year && month >= 1 && month <= 12 ? `${year}-${month}` : undefined;
}

function keysIn(rows: readonly NetworkRow[]): readonly string[] {
  const keys = new Set<string>();
  for (const { repairs } of rows) {
    for (const { eventDates } of repairs) for (const key in eventDates) keys.add(key);
  }
  return [...keys];
}

/** The columns of the grid, and the keys of all counts that fit none of them. */
export function columnsOf(years: readonly NetworkYear[], rows: readonly NetworkRow[]) {
  const keys = keysIn(rows);
  const keyFor = (year: string, name: string) => {
    const month = monthIn(name) ?? monthIn(`${year} ${name}`);
    return (month && keys.find((key) => monthIn(key) === month)) ?? `${year}${name}`;
  };
  const months: readonly MonthColumn[] = years
    .flatMap(({ year, months: own }) => own.map(({ name }) => ({ key: keyFor(year, name), year, name })))
    .map((month, index) => ({ ...month, isShaded: index % 2 === 0 }));
  return { months, strayKeys: keys.filter((key) => !months.some((month) => month.key === key)) };
}

/** How many months one press moves the grid. */
const PAGE = 3;

/** The first month after a press to the right. It goes to the end if less than a page would remain. */
export const later = (first: number, visible: number, all: number): number =>
  first + 2 * PAGE <= all - visible ? first + PAGE : Math.max(0, all - visible);
export const earlier = (first: number): number => (first - 2 * PAGE >= 0 ? first - PAGE : 0);
