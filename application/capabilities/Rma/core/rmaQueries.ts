/** The contact's id if the signed-in user is the contact. There is no row for them. */
export const LOGGED_USER_CONTACT_ID = -1;

/** A person may order for the places to which they have one of these relationships. */
export const OWN_PLACES = "('PORTAL_PLACE', 'DEF_PORTAL_PLACE')";

/**
 * An RMA with its place, addresses and contact, if the person may see it. The due date is the latest of its lines. The
 * other columns of a line come from the same one.
 */
export const GET_RMA_BY_REQUEST_ID_AND_PERSON_ID = `
SELECT request.cross_reference AS CustomerRef, request.request_id AS RequestId, request.req_status AS Status,
  request.place_id AS CustomerPlace, request.cust_error_status AS CustomErrorStatus,
  request.cust_error_message AS CustomErrorMessage,
  place.name AS CustomerPlaceName, home.address AS CustomerPlaceStreet, home.zippost AS CustomerPlaceZippost,
  home.city AS CustomerPlaceCity, home_country.description AS CustomerPlaceCountry,
  line.place_id_to_shp AS ShipFrom, ship_from.name AS ShipFromName, ship_from.city AS ShipFromCity,
  ship_from.zippost AS ShipFromPostalCode, ship_from.address AS ShipFromAddress,
  ship_from.country AS ShipFromCountryDesc, ship_from.state_prov AS ShipFromState,
  MAX(line.schedule_due_dttm) AS DueDate, place.time_zone AS TimeZone, request.po AS Po, request.created_by AS CreatedBy,
  request.created_dttm AS CreatedDate, request.user_def7 AS UserDef7, request.user_def9 AS UserDef9,
  contact.first_name AS ContactFirstName, contact.last_name AS ContactLastName, contact.phone AS ContactPhone,
  contact.email_address AS ContactEmail,
  (SELECT COUNT(*) FROM tolva_rma_pickup WHERE tolva_rma_pickup.request_id = ?) AS IsPickup,
  request.user_def22 AS MCorrelationId, place.send_mailers AS PlacePickup, place.place_group AS PlaceGroup
FROM request
  JOIN place ON place.place_id = request.place_id
  JOIN place_address AS home_link ON home_link.place_id = request.place_id AND home_link.address_type = 'DEFAULT'
  LEFT JOIN address AS home ON home.address_id = home_link.address_id
  LEFT JOIN country AS home_country ON home_country.country = home.country
  LEFT JOIN request_line AS line ON line.request_id = request.request_id
  LEFT JOIN place_address AS from_link
    ON from_link.place_id = line.place_id_to_shp AND from_link.address_type = 'DEFAULT'
  LEFT JOIN address AS ship_from ON ship_from.address_id = from_link.address_id
  LEFT JOIN request_contact AS contact ON contact.request_id = request.request_id
WHERE request.request_id = ? AND request.place_id IN (
  SELECT place_id FROM person_place WHERE person_id = ? AND place_relationship IN ${OWN_PLACES}
)`;

export const GET_REQUEST_ID_BY_CORRELATION_ID = 'SELECT request_id AS RequestId FROM request WHERE user_def22 = ?';

export const GET_REQUEST_EVENTS_BY_REQUEST_ID =
  'SELECT * FROM request_event WHERE request_id = ? ORDER BY event_dttm DESC';
