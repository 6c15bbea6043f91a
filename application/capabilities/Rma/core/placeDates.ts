import { formatTimezone } from '../../../frame/dates/DateTimeFormatter';

/** Turns a point in time into a text. The time zone is written as in the places: "(UTC+09:00) Osaka, Sapporo, Tokyo". */
type Shown = (date: string | null, placeTimeZone: string | null) => string | null;

/** The day by the calendar of the customer's place. Everybody reads the same one, wherever they are. */
export const dayAtPlace: Shown = (date, placeTimeZone) => formatTimezone(date, placeTimeZone ?? undefined);

/** The day and the time at the customer's place. */
export const timeAtPlace: Shown = (date, placeTimeZone) => formatTimezone(date, placeTimeZone ?? undefined, true);
