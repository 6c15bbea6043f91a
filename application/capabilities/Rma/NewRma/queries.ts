import { HELD_COLUMNS } from '../createRma/lineColumns';
import { HEADER } from '../createRma/rows';

/** The place with which a person's new RMAs begin. */
export const DEFAULT_PLACE_SEARCH_QUERY = `
SELECT place_address.place_id AS PlaceId, place.name AS GlobalName, address.name AS AddressName,
  address.address AS Address, address.city AS City, address.zippost AS ZipPost, country.description AS Country,
  country.country AS CountryId, place_address.address_id AS AddressId, place.po_required AS PoRequired,
  place.blanket_po AS BlankedPo, place.user_def7 AS SfnEnabled,
  place.user_def_num4 AS RequiredDescriptionCharactersCount
FROM person_place
  JOIN place ON place.place_id = person_place.place_id AND place.status = 'ACTIVE'
  JOIN place_address ON place_address.place_id = place.place_id AND place_address.address_type = 'DEFAULT'
  LEFT JOIN address ON address.address_id = place_address.address_id
  LEFT JOIN country ON country.country = address.country
WHERE person_place.person_id = ? AND person_place.place_relationship = 'DEF_PORTAL_PLACE'
LIMIT 1`;

export const GET_DISPLAY_LOWEST_REVISION_FLAG =
  'SELECT place_id, display_revisions_in_search FROM tolva_wexax_config_rule WHERE place_id = ?';

const HELD_IN_HEADER = Object.entries(HEADER).map(([name, column]) => `request.${column} AS ${name}`);

/** An RMA that is ordered again, and what its place asks for. */
export const BASE_REQUEST_QUERY = `
SELECT ${HELD_IN_HEADER.join(', ')}, request.place_id AS placeId, request.address_id AS shipTo,
  request.po_required AS poRequired, request.user_def22 AS correlationId,
  place.user_def7 AS SfnEnabled, place.user_def_num4 AS RequiredDescriptionCharactersCount,
  (SELECT country FROM address JOIN place_address USING (address_id)
    WHERE place_address.place_id = request.place_id AND place_address.address_type = 'DEFAULT') AS CountryId
FROM request LEFT JOIN place ON place.place_id = request.place_id
WHERE request.request_id = ?`;

export const BASE_REQUEST_LINES_QUERY = `
SELECT ${HELD_COLUMNS}, return_type, user_def22, user_def_dttm1
FROM request_line WHERE request_id = ? ORDER BY request_line`;

/** The terms of a place's contract for these parts. */
export const CONTRACT_TERMS_QUERY = `
SELECT parts.part_id AS PartId, parts.return_type AS ReturnType, parts.tat AS TurnAroundTime,
  parts.cust_cal AS CustCal, parts.deliverywindow AS DeliveryWindow, places.parentcontract AS ParentContract,
  preference.allow_expedite AS AllowExpedite, config.enable_nbd_by_default AS EnableNbdByDefault,
  contract.user_def18 AS SiteId, contract.user_def_num3 AS CustomerTicketMinLength,
  place.user_def_dttm1 AS NextBusDayDeliveryTime,
  multiple.return_type AS SprsReturnType, multiple.split_rma AS SprsSplitRma
FROM tolva_csul_places AS places
  JOIN tolva_csul_parts AS parts ON parts.contract_id = places.childcontractid
  LEFT JOIN place ON place.place_id = places.childplaceid
  LEFT JOIN contract ON contract.contract_id = places.parentcontract
  LEFT JOIN tolva_wexax_rr_preference_rule AS preference ON preference.place_id = places.childplaceid
  LEFT JOIN tolva_wexax_config_rule AS config ON config.place_id = places.childplaceid
  LEFT JOIN tolva_multiple_rma AS multiple
    ON multiple.contract_id = places.parentcontract AND multiple.return_type = parts.return_type
WHERE places.childplaceid = ? AND parts.part_id IN (SELECT value FROM json_each(?))`;
