import { RMA_COLUMNS } from '../MyRmas/queries';

/**
 * A person's RMAs without a pick-up, the newest first. RMAs that the server does not know yet or that are under review
 * are left out. If one line has wait service ("Y"), this counts for the whole RMA.
 */
export const SQL_QUERY = `
SELECT ${RMA_COLUMNS}, place.send_mailers AS PlacePickup, place.place_group AS PlaceGroup,
  (SELECT MAX(user_def21) FROM request_line WHERE request_line.request_id = request.request_id) AS WaitService
FROM request JOIN place ON place.place_id = request.place_id
WHERE request.created_by = ? AND request.internal_type = 'R' AND request.req_status NOT IN ('PENDING', 'DELETED')
  AND (request.user_def7 IS NULL OR request.user_def7 = 'A' AND COALESCE(request.user_def9, 'A') = 'A')
  AND request.request_id NOT IN (SELECT request_id FROM tolva_rma_pickup WHERE request_id IS NOT NULL)
ORDER BY request.created_dttm DESC`;
