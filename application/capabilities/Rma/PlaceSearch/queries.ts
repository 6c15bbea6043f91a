import { OWN_PLACES } from '../core/rmaQueries';

/** The places that a person may order for, with their default address. */
export const PLACE_SEARCH_QUERY = `
SELECT place_address.rowid || ' ' || COALESCE(place_note.rowid, '') AS itemUniqueKey,
  place_address.place_id AS PlaceIdColumn, place.name AS GlobalNameColumn, address.name AS AddressNameColumn,
  address.address AS FirstAddressColumn, address.second_address AS SecondAddressColumn,
  address.third_address AS ThirdAddressColumn, address.fourth_address AS FourthAddressColumn,
  address.zippost AS ZipPostColumn, address.city AS CityColumn, address.state_prov AS STATE_COLUMN,
  address.country AS COUNTRY_CODE_COLUMN, country.description AS CountryColumn, country.country AS CountryIdColumn,
  place_address.address_id AS AddressIdColumn, place_note.note AS NotificationText,
  place.po_required AS PoRequiredColumn, place.blanket_po AS BLANKET_PO, place.user_def7 AS SfnEnabled,
  place.user_def_num4 AS RequiredDescriptionCharactersCount
FROM place_address
  JOIN place ON place.place_id = place_address.place_id AND place.status = 'ACTIVE'
  LEFT JOIN address ON address.address_id = place_address.address_id
  LEFT JOIN country ON country.country = address.country
  LEFT JOIN place_note ON place_note.place_id = place_address.place_id
WHERE place_address.address_type = 'DEFAULT' AND place_address.place_id IN (
  SELECT place_id FROM person_place WHERE person_id = ? AND place_relationship IN ${OWN_PLACES}
)`;
