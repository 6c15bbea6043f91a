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

/** A date that is written in the phone's language. */
function dateOf(value: DateValue): Dayjs {
  chooseLocale();
  return dayjs(value);
}

/** The library's own check writes the date first, which long lists feel. */
const isValid = (date: Dayjs): boolean => !Number.isNaN(date.valueOf());

// Lists show thousands of dates that fall on few days, and a day is slow to put into words.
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

/** The phone's own short form, without the time. */
export const formatDateString = <Value extends DateValue>(value: Value): string | Value =>
  value ? dayjs(value).toDate().toLocaleDateString() : value;

/** A label reads like "(UTC+01:00) Amsterdam, Berlin, Bern": its first place names the zone. */
function zoneOf(label: string): string {
  const place = /\) ([^,]+)/.exec(label)?.[1]?.replaceAll(' ', '_');
  return zoneNames.find((name) => place && name.includes(place)) ?? 'UTC';
}

function makeClock(timeZone: string): Intl.DateTimeFormat {
  const fields = { year: 'numeric', month: 'numeric', day: 'numeric', hour: 'numeric', minute: 'numeric' } as const;
  try {
    return new Intl.DateTimeFormat('en-US', { ...fields, timeZone });
  } catch (error) {
    // An older phone need not know the newest names.
    logger.warn(error);
    return makeClock('UTC');
  }
}

// Lists show the same few places over and over, and a clock is slow to make.
const clocks = new Map<string, Intl.DateTimeFormat>();

function clockAt(label: string): Intl.DateTimeFormat {
  const clock = clocks.get(label) ?? makeClock(zoneOf(label));
  clocks.set(label, clock);
  return clock;
}

/**
 * The date and time that the clock shows, to be formatted without any more thought of zones.
 * It is read from the clock's text: not every phone can tell the parts, and some write 24 hours whatever they are asked.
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

/** By which dates come in the order in which `formatTimezone` shows them. No date is the earliest. */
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

/** The form of every date in the replicated tables and in queued operations. */
export const toFsmDateFormat = (date: string | number | Date): string => new Date(date).toISOString();
