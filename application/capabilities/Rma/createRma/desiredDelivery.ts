import { toFsmDateFormat } from '../../../frame/dates/DateTimeFormatter';
import type { RmaLine } from '../NewRmaLine/RmaLine';

type Wish = Pick<RmaLine, 'DesiredDeliveryDate' | 'NextBusDayDeliveryTime' | 'ReturnType' | 'DeliveryWindow'>;

/** When a line's good part should come, on the phone's clock; nothing when the user named no day. */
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
