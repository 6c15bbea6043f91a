import type { NetworkYear } from '../core/reportRecords';

/** A column of the grid: its key and its title. */
export interface MonthColumn {
  /** "YYYYMM" */
  readonly key: string;
  readonly year: string;
  readonly name: string;
}

export const columnsOf = (years: readonly NetworkYear[]): readonly MonthColumn[] =>
  years.flatMap(({ year, months }) => months.map(({ name }) => ({ key: `${year}${name}`, year, name })));

/** How many months one press moves the grid. */
const PAGE = 3;

/** The first month after a press to the right. It goes to the end if less than a page would remain. */
export const later = (first: number, visible: number, all: number): number =>
  first + 2 * PAGE <= all - visible ? first + PAGE : Math.max(0, all - visible);
export const earlier = (first: number): number => (first - 2 * PAGE >= 0 ? first - PAGE : 0);
