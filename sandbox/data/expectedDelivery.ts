import { CUSTOMERS } from './customers';

const MINUTE = 60_000;

/** The hour with which the delivery window begins, on the day of this moment at the customer's place, by the clock there. */
export function expectedDelivery(moment: string | number, window: string, place: string): string {
  const date = new Date(moment);
  if (Number(window)) {
    const timeZone = CUSTOMERS.find(({ placeId }) => placeId === place)?.zone;
    const clock = new Intl.DateTimeFormat('en', { hour: 'numeric', minute: 'numeric', hourCycle: 'h23', timeZone });
    const [hour = 0, minute = 0] = clock.format(date).split(':').map(Number);
    date.setTime(date.getTime() + ((Number(window) - hour) * 60 - minute) * MINUTE);
  }
  return date.toISOString();
}
