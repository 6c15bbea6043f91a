/** The address where the units of an RMA are, named as the form's inputs. The place's default address comes first. */
export const PLACE_SEARCH_BY_REQUEST_ID_QUERY = `
SELECT place.name, place.place_id AS id, address.address, address.second_address AS address2,
  address.third_address AS address3, address.fourth_address AS address4, address.zippost AS postalCode, address.city,
  address.state_prov, address.country
FROM request
  JOIN place ON place.place_id = request.place_id
  LEFT JOIN place_address ON place_address.place_id = place.place_id
  LEFT JOIN address ON address.address_id = place_address.address_id
WHERE request.request_id = ?
ORDER BY place_address.address_type <> 'DEFAULT' LIMIT 1`;

export const SUPERSIZED_AND_OVERSIZED_QUERY = `
SELECT COALESCE(MAX(return_type = 'OVR'), 0) AS oversized, COALESCE(MAX(return_type = 'SUP'), 0) AS supersized
FROM request_line WHERE return_reason = 'ADV' AND request_id IN (SELECT value FROM json_each(?))`;

export const GET_LAST_SEQUENCE_QUERY = 'SELECT MAX(sequence) AS lastSequence FROM tolva_rma_pickup';

/** The queue needs these ids to send all changes to one RMA in order. */
export const CORRELATION_IDS_QUERY =
  'SELECT COALESCE(user_def22, request_id) AS id FROM request WHERE request_id IN (SELECT value FROM json_each(?))';
