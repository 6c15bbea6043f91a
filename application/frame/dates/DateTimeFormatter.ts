import dayjs, { type Dayjs } from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import utc from 'dayjs/plugin/utc';
import { chooseLocale, logger } from './locales';
import { zoneNames } from './zoneNames';

dayjs.extend(localizedFormat);
dayjs.extend(utc);

/** ISO 8601, or anything else that the platform reads as a date. */
export type DateValue = string | number | Date | null | undefined;

const DATE = 'LL';
const DATE_AND_TIME = 'LLL';

/** Reads a date that will be written in the phone's language. */
function dateOf(value: DateValue): Dayjs {
  chooseLocale();
  return dayjs(value);
}

/** The library's own check first writes the date as text, which is too slow for long lists. */
const isValid = (date: Dayjs): boolean => !Number.isNaN(date.valueOf());

// Long lists show thousands of dates but few different days, and it takes long to put a day into words.
const days = new Map<number, string>();

function dayInWords(date: Dayjs): string {
  const day = (date.year() * 12 + date.month()) * 31 + date.date();
  const words = days.get(day) ?? date.format(DATE);
  if (isValid(date)) days.set(day, words);
  return words;
}

/** The long date of the value, or the value itself when it is no date. */
export function dateNoTime<Value extends DateValue>(value: Value): string | Value {
  const date = dateOf(value);
  return value && isValid(date) ? dayInWords(date) : value;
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

/** In a label like "(UTC+01:00) Amsterdam, Berlin, Bern" the first place names the zone. */
function zoneOf(label: string): string {
  const place = /\) ([^,]+)/.exec(label)?.[1]?.replaceAll(' ', '_');
  return zoneNames.find((name) => place && name.includes(place)) ?? 'UTC';
}

function makeClock(timeZone: string): Intl.DateTimeFormat {
  const fields = { year: 'numeric', month: 'numeric', day: 'numeric', hour: 'numeric', minute: 'numeric' } as const;
  try {
    return new Intl.DateTimeFormat('en-US', { ...fields, timeZone });
  } catch (error) {
    // An older phone may not know the newest names.
    logger.warn(error);
    return makeClock('UTC');
  }
}

// Lists show the same few places over and over, and it takes long to make a clock.
const clocks = new Map<string, Intl.DateTimeFormat>();

function clockAt(label: string): Intl.DateTimeFormat {
  const clock = clocks.get(label) ?? makeClock(zoneOf(label));
  clocks.set(label, clock);
  return clock;
}

/**
 * The date and time that the clock shows, as a date that no longer depends on a zone. It is read from the clock's text:
 * not every phone can tell the parts, and some write 24 hours whatever they are asked.
 */
function shownBy(clock: Intl.DateTimeFormat, date: Dayjs): Dayjs {
  const text = clock.format(date.toDate());
  const [month = 1, day = 1, year = 0, hour = 0, minute = 0] = (text.match(/\d+/g) ?? []).map(Number);
  const [half] = /[ap]m/i.exec(text) ?? [];
  const hours = half ? (hour % 12) + (half.toLowerCase() === 'pm' ? 12 : 0) : hour;
  return dayjs.utc(Date.UTC(year, month - 1, day, hours, minute));
}

const dateThere = (date: Dayjs, label?: string): Dayjs =>
  label && isValid(date) ? shownBy(clockAt(label), date) : date;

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
  return withTime ? date.format(DATE_AND_TIME) : dayInWords(date);
}

export const isToday = (value: DateValue): boolean => Boolean(value) && dayjs(value).isSame(dayjs(), 'day');

const ISO_8601 = /^\d{4}-\d\d(-\d\d([T ]\d\d(:?\d\d(:?\d\d([.,]\d+)?)?)?(Z|[+-]\d\d(:?\d\d)?)?)?)?$/;

export const checkIsDate = (value: unknown): boolean =>
  typeof value === 'string' && ISO_8601.test(value) && dayjs(value).isValid();

/** Every date in the replicated tables and in queued operations has this form. */
export const toFsmDateFormat = (date: string | number | Date): string => new Date(date).toISOString();
