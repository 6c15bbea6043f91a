import type { SearchColumns } from '../../../../components/SearchScreen';
import { dateNoTime, formatDateTime } from '../../../frame/dates/DateTimeFormatter';
import { dayAtPlace, timeAtPlace } from '../core/placeDates';
import { type RmaEvent, RmaStatus } from '../core/RmaStatus';
import { rememberAnswers } from '../core/rememberAnswers';

/** An RMA as it is read from the database. */
export interface StoredRma {
  readonly itemUniqueKey: number;
  readonly CustomErrorStatus: string | null;
  readonly CustomErrorMessage: string | null;
  readonly RmaNumberColumn: string;
  readonly StatusColumn: string;
  readonly CustomerPlaceColumn: string;
  readonly CreatedDate: string | null;
  readonly DueDate: string | null;
  /** The time zone of the place. */
  readonly TimeZone: string | null;
  readonly CustomerNameColumn: string | null;
  readonly GlobalNameColumn: string | null;
  readonly PoNumberColumn: string | null;
  /** Each event is "type!sequence"; ";" stands between them. */
  readonly RmaRequestEvents: string | null;
  readonly CorrelationId: string | null;
}

/** The columns to read. */
export const STORED = [
  'itemUniqueKey',
  'CustomErrorStatus',
  'CustomErrorMessage',
  'RmaNumberColumn',
  'StatusColumn',
  'CustomerPlaceColumn',
  'CreatedDate',
  'DueDate',
  'TimeZone',
  'CustomerNameColumn',
  'GlobalNameColumn',
  'PoNumberColumn',
  'RmaRequestEvents',
  'CorrelationId',
] as const;

/** An RMA as the list shows it: its status and dates are texts for the user. */
export interface RmaSearchRow extends StoredRma {
  /** The RMA is overdue. */
  readonly formatted: boolean;
}

export const COLUMNS_TO_DISPLAY_IN_SEARCH_LIST: SearchColumns<RmaSearchRow> = {
  RmaNumberColumn: 'RmaSearch.RmaSearchList.RmaNumberColumn',
  StatusColumn: 'RmaSearch.RmaSearchList.StatusColumn',
  CustomerPlaceColumn: 'RmaSearch.RmaSearchList.CustomerPlaceColumn',
  CustomerNameColumn: 'RmaSearch.RmaSearchList.CustomerNameColumn',
  GlobalNameColumn: 'RmaSearch.RmaSearchList.GlobalNameColumn',
  PoNumberColumn: 'RmaSearch.RmaSearchList.PoNumberColumn',
  CreatedDate: 'RmaSearch.RmaSearchList.CreatedDate',
  DueDate: 'RmaSearch.RmaSearchList.DueDate',
};

function eventsOf(joined: string | null): RmaEvent[] {
  const oldestFirst = (joined || undefined)?.split(';') ?? [];
  return oldestFirst.reverse().map((event) => {
    const [event_type = '', sequence = ''] = event.split('!');
    return { event_type, sequence };
  });
}

export const statusOf = (rma: StoredRma): RmaStatus =>
  new RmaStatus(
    {
      Status: rma.StatusColumn,
      RequestId: rma.RmaNumberColumn,
      CustomErrorStatus: rma.CustomErrorStatus,
      CustomErrorMessage: rma.CustomErrorMessage,
    },
    eventsOf(rma.RmaRequestEvents),
  );

/** Turns the status and the dates into texts for the user. */
export function shownOn(now: number, withTimes = false): <Rma extends StoredRma>(rma: Rma) => Rma & RmaSearchRow {
  const dueText = rememberAnswers(withTimes ? timeAtPlace : dayAtPlace);
  return (rma) => ({
    ...rma,
    StatusColumn: statusOf(rma).toString(),
    formatted: Boolean(rma.DueDate) && Date.parse(rma.DueDate ?? '') <= now,
    CreatedDate: withTimes ? formatDateTime(rma.CreatedDate, false) : dateNoTime(rma.CreatedDate),
    DueDate: dueText(rma.DueDate, rma.TimeZone),
  });
}

/** 0 for RMAs that the server does not know yet, 1 for those with a request that it has not confirmed, 2 for others. */
function rankOf({ RmaNumberColumn, StatusColumn }: RmaSearchRow): number {
  if (RmaNumberColumn < '0') return 0;
  // Only the texts of such requests are in lower case: "Change pending", but "PENDING".
  return StatusColumn.includes('pending') ? 1 : 2;
}

/** The user's latest work comes first. The numbers are texts, and are compared as such. */
export const sortRmaList = (rows: readonly RmaSearchRow[]): RmaSearchRow[] =>
  [...rows].sort((one, other) => {
    const byRank = rankOf(one) - rankOf(other);
    if (byRank) return byRank;
    if (one.RmaNumberColumn === other.RmaNumberColumn) return 0;
    return one.RmaNumberColumn > other.RmaNumberColumn ? -1 : 1;
  });
