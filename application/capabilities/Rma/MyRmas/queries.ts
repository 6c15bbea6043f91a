import { REQUEST_STATUS } from '../core/rmaConstants';

const { Open, Pending, PickUpPending, CancelPending, ChangePending } = REQUEST_STATUS;
const LISTED = [Open, Pending, PickUpPending, CancelPending, ChangePending].map((status) => `'${status}'`).join(', ');

/** The columns of the lists of RMAs. The due date is the latest of all lines; the events begin with the oldest. */
export const RMA_COLUMNS = `request.rowid AS itemUniqueKey, request.cust_error_status AS CustomErrorStatus,
  request.cust_error_message AS CustomErrorMessage, request.request_id AS RmaNumberColumn,
  request.req_status AS StatusColumn, place.place_id AS CustomerPlaceColumn, request.created_dttm AS CreatedDate,
  (SELECT MAX(schedule_due_dttm) FROM request_line WHERE request_line.request_id = request.request_id) AS DueDate,
  place.time_zone AS TimeZone, place.name AS CustomerNameColumn, place.global_name AS GlobalNameColumn, request.po AS PoNumberColumn,
  (SELECT GROUP_CONCAT(event_type || '!' || sequence, ';') FROM
    (SELECT event_type, sequence FROM request_event WHERE request_event.request_id = request.request_id
      ORDER BY event_dttm)
  ) AS RmaRequestEvents,
  request.user_def22 AS CorrelationId`;

/** The RMAs that a person has ordered and that are not closed. */
export const SQL_QUERY = `
SELECT ${RMA_COLUMNS}
FROM request JOIN place ON place.place_id = request.place_id
WHERE request.created_by = ? AND request.internal_type = 'R' AND request.req_status IN (${LISTED})`;
