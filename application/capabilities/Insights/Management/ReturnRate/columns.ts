import type { ReturnRateRow } from '../core/reportRecords';
import { monthAndYear } from '../core/table';
import { returnRateText } from './products';

/** "12345" as "12,345" */
const grouped = (count: number) => String(count).replace(/\B(?=(?:\d{3})+$)/g, ',');

/** The report's own texts hold the titles. */
export const COLUMNS: readonly { readonly title: string; readonly read: (month: ReturnRateRow) => string }[] = [
  { title: 'EventDate', read: ({ yearAndMonth }) => monthAndYear(yearAndMonth) },
  { title: 'InstalledBase', read: ({ installedBase }) => grouped(installedBase) },
  { title: 'ReturnRate', read: returnRateText },
  { title: 'TotalReturnCount', read: ({ totalReturn }) => grouped(totalReturn) },
  { title: 'Nff', read: ({ nffCount }) => grouped(nffCount) },
  { title: 'ScrapCount', read: ({ scrapCount }) => grouped(scrapCount) },
];
