import type { SearchColumns } from '../../../../components/SearchScreen';
import { dateNoTime, formatDateTime } from '../../../frame/dates/DateTimeFormatter';
import { dayAtPlace, timeAtPlace } from '../core/placeDates';
import { type RmaEvent, RmaStatus } from '../core/RmaStatus';
import { rememberAnswers } from '../core/rememberAnswers';

/** An RMA as the database gives it. */
export interface StoredRma {
  readonly itemUniqueKey: number;
  readonly CustomErrorStatus: string | null;
  readonly CustomErrorMessage: string | null;
  readonly RmaNumberColumn: string;
  readonly StatusColumn: string;
  readonly CustomerPlaceColumn: string;
  readonly CreatedDate: string | null;
  readonly DueDate: string | null;
  /** Of the place. */
  readonly TimeZone: string | null;
  readonly CustomerNameColumn: string | null;
  readonly GlobalNameColumn: string | null;
  readonly PoNumberColumn: string | null;
  /** "type!sequence", joined by ";". */
  readonly RmaRequestEvents: string | null;
  readonly CorrelationId: string | null;
}

/** In this order the database tells them. */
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

/** The same as the list shows it: status and dates are texts for the user. */
export interface RmaSearchRow extends StoredRma {
  /** The RMA is overdue. */
  readonly formatted: boolean;
}

export const COLUMNS_TO_DISPLAY_IN_SEARCH_LIST: SearchColumns = {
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

/** Makes rows readable for the user. */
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

/** 0 for RMAs that no server knows yet, 1 for those with a wish that it has not confirmed, 2 for all others. */
function rankOf({ RmaNumberColumn, StatusColumn }: RmaSearchRow): number {
  if (RmaNumberColumn < '0') return 0;
  // The words of such a wish are in lower case, those of a status are not.
  return StatusColumn.includes('pending') ? 1 : 2;
}

/** What the user did last comes first. Numbers compare as the texts that they are. */
export const sortRmaList = (rows: readonly RmaSearchRow[]): RmaSearchRow[] =>
  [...rows].sort((one, other) => {
    const byRank = rankOf(one) - rankOf(other);
    if (byRank) return byRank;
    if (one.RmaNumberColumn === other.RmaNumberColumn) return 0;
    return one.RmaNumberColumn > other.RmaNumberColumn ? -1 : 1;
  });
