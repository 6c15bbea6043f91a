import { formatTimezone } from '../../../frame/dates/DateTimeFormatter';

/** The date is stored as a point in time. The label is the one that the customer's place has, if any. */
type Shown = (date: string | null, placeTimeZone: string | null) => string | null;

/** The day on the calendar of the customer's place, so that everybody reads the same one, wherever they are. */
export const dayAtPlace: Shown = (date, placeTimeZone) => formatTimezone(date, placeTimeZone ?? undefined);

/** The same with the time on the clock there. */
export const timeAtPlace: Shown = (date, placeTimeZone) => formatTimezone(date, placeTimeZone ?? undefined, true);
