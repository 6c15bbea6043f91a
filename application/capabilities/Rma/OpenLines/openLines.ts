import { dateNoTime, formatTimezone } from '../../../frame/dates/DateTimeFormatter';
import { getDeliveryFlowDesc, getDeliveryFlowTitle } from '../core/rmaLineHelpers';

/** A line as the database gives it. */
export interface StoredOpenLine {
  readonly itemUniqueKey: number;
  readonly FaultyPartId: string;
  readonly RequestId: string;
  readonly Description: string | null;
  readonly DateTime: string | null;
  readonly TimeZone: string | null;
  readonly ServiceType: string;
  readonly ReturnType: string | null;
}

export interface OpenLine extends Pick<StoredOpenLine, 'itemUniqueKey' | 'FaultyPartId' | 'RequestId' | 'Description'> {
  /** On the calendar and the clock of the customer's place. */
  readonly FaultyReturnDueDate: string | null;
  readonly DeliveryFlow?: string;
  readonly DeliveryFlowDesc?: string;
  /** It is due today. */
  readonly formatted: boolean;
}

/** Lines of which not all units have gone the way that the column counts, soonest due date first. */
export const openLinesQuery = (counted: 'qty_received' | 'qty_shipped', serviceTypes: readonly string[]) => `
SELECT line.rowid AS itemUniqueKey, line.item_id_to_rcv AS FaultyPartId, line.request_id AS RequestId,
  line.schedule_due_dttm AS DateTime, line.return_reason AS ServiceType, line.return_type AS ReturnType,
  place.time_zone AS TimeZone, part.internal_descriptn AS Description
FROM request_line AS line
  LEFT JOIN part ON part.part_id = line.item_id_to_rcv
  LEFT JOIN request ON request.request_id = line.request_id
  LEFT JOIN place ON place.place_id = request.place_id
WHERE line.status IN ('OP', 'HR') AND line.qty_authorized > line.${counted}
  AND line.return_reason IN (${serviceTypes.map((type) => `'${type}'`).join(', ')})
ORDER BY line.schedule_due_dttm, line.rowid`;

export function openLineOf(line: StoredOpenLine, withTime: boolean, today = dateNoTime(new Date())): OpenLine {
  const { itemUniqueKey, FaultyPartId, RequestId, Description, DateTime, ServiceType, ReturnType } = line;
  const zone = line.TimeZone ?? undefined;
  return {
    itemUniqueKey,
    FaultyPartId,
    RequestId,
    Description,
    FaultyReturnDueDate: formatTimezone(DateTime, zone, withTime),
    DeliveryFlow: getDeliveryFlowTitle(ServiceType, ReturnType),
    DeliveryFlowDesc: getDeliveryFlowDesc(ServiceType, ReturnType),
    formatted: formatTimezone(DateTime, zone) === today,
  };
}
