import { joinWithoutUselessSeparators } from '../../../../base/utils/stringUtils';
import type { SearchColumns } from '../../../../components/SearchScreen';

type Text = string | null;

/** A delivery address as it is read from the database. */
export interface StoredAddress {
  readonly itemUniqueKey: number;
  readonly AddressId: number;
  readonly SiteType: string;
  readonly CustomerName: Text;
  readonly Street: Text;
  readonly PostalCode: Text;
  readonly City: Text;
  readonly Country: Text;
  readonly CountryFullName: Text;
}

export interface AddressRow extends StoredAddress {
  readonly FullAddress: string;
}

export const COLUMNS_TO_DISPLAY_IN_SEARCH_LIST: SearchColumns<AddressRow> = {
  AddressId: 'NewRma.ShipToSearchList.AddressIdColumn',
  CustomerName: 'NewRma.ShipToSearchList.CustomerNameColumn',
  SiteType: 'NewRma.ShipToSearchList.SiteTypeColumn',
  FullAddress: 'NewRma.ShipToSearchList.FullAddressColumn',
  PostalCode: 'NewRma.ShipToSearchList.PostalCodeColumn',
  City: 'NewRma.ShipToSearchList.CityColumn',
  Country: 'NewRma.ShipToSearchList.CountryColumn',
};

/** The delivery addresses of a place, the newest first. */
export const SHIP_TO_SEARCH_QUERY = `
SELECT place_address.rowid AS itemUniqueKey, place_address.address_id AS AddressId,
  place_address.address_type AS SiteType, address.name AS CustomerName, address.address AS Street,
  address.zippost AS PostalCode, address.city AS City, address.country AS Country,
  country.description AS CountryFullName
FROM place_address
  JOIN address ON address.address_id = place_address.address_id AND address.active <> 'N'
  LEFT JOIN country ON country.country = address.country
WHERE place_address.place_id = ? AND place_address.address_type IN ('DEFAULT', 'SHIP_TO')
ORDER BY place_address.rowid DESC`;

export const rowOf = (address: StoredAddress): AddressRow => {
  const { CustomerName, Street, City, PostalCode, CountryFullName } = address;
  const FullAddress = joinWithoutUselessSeparators([CustomerName, Street, City, PostalCode, CountryFullName], ', ');
  return { ...address, FullAddress };
};

interface Lines {
  readonly name: Text;
  readonly street: Text;
  readonly city: Text;
  readonly postalCode: Text;
  readonly country: Text;
}

/** The text that the RMA's form shows for an address. */
export const addressLabel = ({ name, street, city, postalCode, country }: Lines): string =>
  [name, street, joinWithoutUselessSeparators([city, postalCode]), country].map((line) => line ?? '').join('\n');
