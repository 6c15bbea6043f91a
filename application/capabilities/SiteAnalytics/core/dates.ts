import dayjs, { type Dayjs } from 'dayjs';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);

/** The moment on the phone's clock. The service's dates are in UTC unless they say otherwise. */
export function momentOf(text: string | null | undefined): Dayjs | undefined {
  // The date of an audit may say what became of it.
  const date = text?.replace('Completed', '').trim();
  const moment = date ? dayjs.utc(date) : undefined;
  return moment?.isValid() ? moment.local() : undefined;
}

/** Every date of these screens: on the phone's clock, with its offset. What is no date stays as it is. */
export const dtFormatForSA = (text: string | null | undefined): string =>
  momentOf(text)?.format('YYYY-MM-DD HH:mm:ss Z') ?? text ?? '';
