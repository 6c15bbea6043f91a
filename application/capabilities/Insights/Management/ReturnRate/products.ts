import type { ReturnRateRow } from '../core/reportRecords';

/** A product with its months, the oldest first. */
export interface ReturnRateProduct extends ReturnRateRow {
  readonly events: readonly ReturnRateRow[];
}

/** Groups the months by product. The service sends the newest first. */
export function productsOf(rows: readonly ReturnRateRow[]): readonly ReturnRateProduct[] {
  // A record lists whole numbers first and in their order, then all other names.
  const months: Record<string, ReturnRateRow[]> = {};
  for (const row of rows) {
    const known = months[row.productNo];
    if (known) known.unshift(row);
    else months[row.productNo] = [row];
  }
  return Object.values(months).flatMap((events) => {
    // If a product was renamed, it has its newest name.
    const newest = events.at(-1);
    return newest ? { ...newest, events } : [];
  });
}

/** How many of 100 installed units come back in a year if each month is like this one. Rounded as it is shown. */
export const returnRateOf = ({ totalReturn, installedBase }: ReturnRateRow): number | undefined =>
  installedBase > 0 ? Number(((1200 * totalReturn) / installedBase).toFixed(2)) : undefined;

/** The rate as text with two decimals. If nothing is installed there is none. */
export function returnRateText(month: ReturnRateRow): string {
  const rate = returnRateOf(month);
  return rate === undefined ? '-' : `${rate.toFixed(2)}%`;
}

/** How many of a month's returns had this result, as a share of those whose result is known. */
export function shareOf(found: number, { totalReturn, noInfoCount }: ReturnRateRow): number | undefined {
  if (noInfoCount > totalReturn * MOST_WITHOUT_INFO) return undefined;
  const known = totalReturn - noInfoCount;
  return known > 0 ? found / known : 0;
}

/** If a larger part of a month's returns has no known result, its rates would mean nothing. */
const MOST_WITHOUT_INFO = 0.6;
