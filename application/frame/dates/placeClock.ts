import dayjs, { type Dayjs } from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { logger } from './locales';
import { zoneNames } from './zoneNames';

dayjs.extend(utc);

/** Tells the date and time at a place, as a date that no longer depends on a zone. */
type PlaceClock = (date: Dayjs) => Dayjs;

const MINUTE = 60_000;

/** Some labels name an area and no city, such as "(UTC-05:00) Eastern Time (US & Canada)". These have a summer time. */
const AREAS: Readonly<Record<string, string>> = {
  'Atlantic Time': 'America/Halifax',
  'Eastern Time': 'America/New_York',
  'Central Time': 'America/Chicago',
  'Mountain Time': 'America/Denver',
  'Pacific Time': 'America/Los_Angeles',
  'Aleutian Islands': 'America/Adak',
  'Baja California': 'America/Tijuana',
  'Chatham Islands': 'Pacific/Chatham',
  'Easter Island': 'Pacific/Easter',
  Greenland: 'America/Nuuk',
  Haiti: 'America/Port-au-Prince',
  Indiana: 'America/Indiana/Indianapolis',
  'Lord Howe Island': 'Australia/Lord_Howe',
  'Norfolk Island': 'Pacific/Norfolk',
  'Saint Pierre and Miquelon': 'America/Miquelon',
  'Turks and Caicos': 'America/Grand_Turk',
};

const zoneNamedLike = (place: string) => zoneNames.find((name) => name.includes(place.replaceAll(' ', '_')));

/** The zones that a label like "(UTC-06:00) Guadalajara, Mexico City, Monterrey" may mean, the first of them first. */
function zonesOf(label: string): readonly string[] {
  const [, places] = /\) (.+)/.exec(label) ?? [];
  if (!places) return [];
  const area = Object.keys(AREAS).find((name) => places.startsWith(name));
  return [...places.split(', ').map(zoneNamedLike), area && AREAS[area]].filter((zone) => zone !== undefined);
}

/** The minutes by which the clock is ahead of UTC, as the label says. In summer that may be an hour less. */
function offsetOf(label: string): number | undefined {
  const [, sign, hours, minutes] = /([+-])(\d+):(\d+)\)/.exec(label) ?? [];
  return sign ? Number(`${sign}1`) * (Number(hours) * 60 + Number(minutes)) : undefined;
}

const clockAhead =
  (minutes: number): PlaceClock =>
  (date) =>
    dayjs.utc(date.valueOf() + minutes * MINUTE);

/**
 * The clock of a zone, if the phone knows that. It is read from its text: not every phone can tell the parts, and some
 * write 24 hours whatever they are asked.
 */
function clockOfZone(timeZone: string): PlaceClock | undefined {
  const fields = { year: 'numeric', month: 'numeric', day: 'numeric', hour: 'numeric', minute: 'numeric' } as const;
  try {
    const clock = new Intl.DateTimeFormat('en-US', { ...fields, timeZone });
    return (date) => {
      const text = clock.format(date.toDate());
      const [month = 1, day = 1, year = 0, hour = 0, minute = 0] = (text.match(/\d+/g) ?? []).map(Number);
      const [half] = /[ap]m/i.exec(text) ?? [];
      const hours = half ? (hour % 12) + (half.toLowerCase() === 'pm' ? 12 : 0) : hour;
      return dayjs.utc(Date.UTC(year, month - 1, day, hours, minute));
    };
  } catch (error) {
    logger.warn(error);
    return undefined;
  }
}

/** Summer time, and what a government has decided since the label was written, make less of a difference. */
const ANOTHER_PLACE = 3 * 60;

/** Whether the clock can be meant: Salvador in Brazil is not El Salvador, and there is a Samoa on each side of the date line. */
function isMeant(clock: PlaceClock, offset: number | undefined): boolean {
  const now = dayjs().startOf('minute');
  return offset === undefined || Math.abs(clock(now).diff(clockAhead(offset)(now), 'minute')) < ANOTHER_PLACE;
}

function makeClock(label: string): PlaceClock {
  const offset = offsetOf(label);
  for (const zone of zonesOf(label)) {
    const clock = clockOfZone(zone);
    if (clock && isMeant(clock, offset)) return clock;
  }
  return clockAhead(offset ?? 0);
}

// Lists show the same few places over and over, and it takes long to make a clock.
const clocks = new Map<string, PlaceClock>();

/** The clock of the place that a label names: its first place that the phone knows, or else its distance from UTC. */
export function clockAt(label: string): PlaceClock {
  const clock = clocks.get(label) ?? makeClock(label);
  clocks.set(label, clock);
  return clock;
}
