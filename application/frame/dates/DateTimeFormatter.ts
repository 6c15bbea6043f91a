import dayjs, { type Dayjs } from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import { chooseLocale, logger } from './locales';
import { clockAt } from './placeClock';

dayjs.extend(localizedFormat);

/** ISO 8601, or anything else that the platform reads as a date. */
export type DateValue = string | number | Date | null | undefined;

const DATE = 'LL';
const DATE_AND_TIME = 'LLL';

/** Reads a date that will be written in the phone's language. */
function dateOf(value: DateValue | Dayjs): Dayjs {
  chooseLocale();
  return dayjs(value);
}

/** The library's own check first writes the date as text, which is too slow for long lists. */
const isValid = (date: Dayjs): boolean => !Number.isNaN(date.valueOf());

// Long lists show thousands of dates but few different days, and it takes long to put a day into words.
const days = new Map<number, string>();

function dayInWords(date: Date | Dayjs, year: number, month: number, dayOfMonth: number): string {
  const day = (year * 12 + month) * 31 + dayOfMonth;
  const words = days.get(day) ?? dateOf(date).format(DATE);
  days.set(day, words);
  return words;
}

/** The long date of the value, or the value itself when it is no date. */
export function dateNoTime<Value extends DateValue>(value: Value): string | Value {
  // The server's dates end in "Z". The platform reads those itself, in a fraction of the library's time.
  const date = typeof value === 'string' && value.endsWith('Z') ? new Date(value) : dateOf(value).toDate();
  if (!value || Number.isNaN(date.valueOf())) return value;
  return dayInWords(date, date.getFullYear(), date.getMonth(), date.getDate());
}

/** The long date and time on the phone's clock, or the value itself when it is no date. */
export function formatDateTime<Value extends DateValue>(
  value: Value,
  withOffset = true,
  dateOnly = false,
): string | Value {
  if (!value) return value;
  if (dateOnly) return dateNoTime(value);
  const date = dateOf(value);
  if (!isValid(date)) {
    logger.error(`Not a date: ${value}`);
    return value;
  }
  return date.format(DATE_AND_TIME) + (withOffset ? ` GMT${date.format('ZZ')}` : '');
}

/** The date in the phone's own short form, without the time. */
export const formatDateString = <Value extends DateValue>(value: Value): string | Value =>
  value ? dayjs(value).toDate().toLocaleDateString() : value;

const dateThere = (date: Dayjs, label?: string): Dayjs => (label && isValid(date) ? clockAt(label)(date) : date);

/** Sorts dates as `formatTimezone` shows them. No date is the earliest. */
export const orderThere = (value: DateValue, label?: string): number =>
  value ? dateThere(dateOf(value), label).utc(!label).valueOf() : 0;

/** The long date, or date and time, on the clock of the place that the label names. */
export function formatTimezone<Value extends DateValue>(
  value: Value,
  label?: string,
  withTime = false,
): string | Value {
  if (!value) return value;
  const date = dateThere(dateOf(value), label);
  return withTime ? date.format(DATE_AND_TIME) : dayInWords(date, date.year(), date.month(), date.date());
}

export const isToday = (value: DateValue): boolean => Boolean(value) && dayjs(value).isSame(dayjs(), 'day');

const ISO_8601 = /^\d{4}-\d\d(-\d\d([T ]\d\d(:?\d\d(:?\d\d([.,]\d+)?)?)?(Z|[+-]\d\d(:?\d\d)?)?)?)?$/;

export const checkIsDate = (value: unknown): boolean =>
  typeof value === 'string' && ISO_8601.test(value) && dayjs(value).isValid();

/** Every date in the replicated tables and in queued operations has this form. */
export const toFsmDateFormat = (date: string | number | Date): string => new Date(date).toISOString();
