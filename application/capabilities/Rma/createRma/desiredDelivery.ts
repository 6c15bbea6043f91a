import { toFsmDateFormat } from '../../../frame/dates/DateTimeFormatter';
import type { RmaLine } from '../NewRmaLine/RmaLine';

type Wish = Pick<RmaLine, 'DesiredDeliveryDate' | 'NextBusDayDeliveryTime' | 'ReturnType' | 'DeliveryWindow'>;

/** When the user wants the good part, by the phone's clock. `undefined` if they have chosen no day. */
export function desiredDelivery(line: Wish): string | undefined {
  const day = new Date(line.DesiredDeliveryDate);
  if (!line.DesiredDeliveryDate || Number.isNaN(day.getTime())) return undefined;
  if (line.ReturnType === 'NBD') {
    const usual = new Date(line.NextBusDayDeliveryTime);
    if (!Number.isNaN(usual.getTime())) day.setHours(usual.getHours(), usual.getMinutes());
  } else {
    day.setHours(Number(line.DeliveryWindow) || 0);
  }
  return toFsmDateFormat(day);
}
