import type { ReturnRateRow } from '../core/reportRecords';

/** A product with its months, the oldest first. */
export interface ReturnRateProduct extends ReturnRateRow {
  readonly events: readonly ReturnRateRow[];
}

/** Brings the months of each product together; the service tells the newest first. */
export function productsOf(rows: readonly ReturnRateRow[]): readonly ReturnRateProduct[] {
  // Of its own accord such a record lists numbers in their order, before all other names.
  const months: Record<string, ReturnRateRow[]> = {};
  for (const row of rows) {
    const known = months[row.productNo];
    if (known) known.unshift(row);
    else months[row.productNo] = [row];
  }
  return Object.values(months).flatMap((events) => {
    // A product may be renamed: it is called what it is called now.
    const newest = events.at(-1);
    return newest ? { ...newest, events } : [];
  });
}

/** How many of a hundred installed units would come back within a year, at the pace of this month. As exact as it is shown. */
export const returnRateOf = ({ totalReturn, installedBase }: ReturnRateRow): number | undefined =>
  installedBase > 0 ? Number(((1200 * totalReturn) / installedBase).toFixed(2)) : undefined;

/** The same as text, with two decimals; of nothing installed there is no rate. */
export function returnRateText(month: ReturnRateRow): string {
  const rate = returnRateOf(month);
  return rate === undefined ? '-' : `${rate.toFixed(2)}%`;
}

/** The share of the returns of which it is known what was found, for which this was found. */
export function shareOf(found: number, { totalReturn, noInfoCount }: ReturnRateRow): number | undefined {
  if (noInfoCount > totalReturn * MOST_WITHOUT_INFO) return undefined;
  const known = totalReturn - noInfoCount;
  return known > 0 ? found / known : 0;
}

/** Where less is known of a month's returns, its rates would say nothing. */
const MOST_WITHOUT_INFO = 0.6;
