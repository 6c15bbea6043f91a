import type { ProductEvent, SiteIdReplacementHistoryResponse } from '../core/reportRecords';

/** A line of the table: a site, or one of the units that came back from there. */
export interface ReplacementHistoryRow {
  readonly siteId: string;
  readonly unit?: ProductEvent;
  readonly isOdd?: boolean;
}

export const historyRows = ({ items = [] }: SiteIdReplacementHistoryResponse = {}): readonly ReplacementHistoryRow[] =>
  items.flatMap(({ siteId, productEvents = [] }) => [
    { siteId },
    ...productEvents.map((unit, index) => ({ siteId, unit, isOdd: index % 2 === 1 })),
  ]);

/** "03/15/2021" as "2021/03/15" */
export const yearFirst = (date: string): string => date && `${date.slice(6)}/${date.slice(0, 5)}`;
