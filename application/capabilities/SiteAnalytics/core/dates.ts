import dayjs, { type Dayjs } from 'dayjs';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);

/** The moment on the phone's clock. The service's dates are in UTC unless they say otherwise. */
export function momentOf(text: string | null | undefined): Dayjs | undefined {
  // The date of an audit may come with its state. Phones read no date with a blank before its offset.
  const date = text
    ?.replace('Completed', '')
    .trim()
    .replace(/ (?=[+-]\d\d:?\d\d$)/, '');
  const moment = date ? dayjs.utc(date) : undefined;
  return moment?.isValid() ? moment.local() : undefined;
}

/** Writes every date of these screens: by the phone's clock, with its offset. Other texts stay as they are. */
export const dtFormatForSA = (text: string | null | undefined): string =>
  momentOf(text)?.format('YYYY-MM-DD HH:mm:ss Z') ?? text ?? '';
