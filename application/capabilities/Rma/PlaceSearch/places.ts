import { type Navigation, paramsOf } from '../../../../base/navigation';
import { joinWithoutUselessSeparators as join } from '../../../../base/utils/stringUtils';
import type { SearchColumns } from '../../../../components/SearchScreen';

type Text = string | null;

/** A place as it is read from the database. */
export interface StoredPlace {
  readonly itemUniqueKey: string;
  readonly PlaceIdColumn: string;
  readonly GlobalNameColumn: Text;
  readonly AddressNameColumn: Text;
  readonly FirstAddressColumn: Text;
  readonly SecondAddressColumn: Text;
  readonly ThirdAddressColumn: Text;
  readonly FourthAddressColumn: Text;
  readonly ZipPostColumn: Text;
  readonly CityColumn: Text;
  readonly STATE_COLUMN: Text;
  readonly COUNTRY_CODE_COLUMN: Text;
  readonly CountryColumn: Text;
  readonly CountryIdColumn: Text;
  readonly AddressIdColumn: number | null;
  readonly NotificationText: Text;
  readonly PoRequiredColumn: Text;
  readonly BLANKET_PO: Text;
  readonly SfnEnabled: Text;
  readonly RequiredDescriptionCharactersCount: number | null;
}

export interface PlaceRow extends StoredPlace {
  /** The lines of the address, joined to one. */
  readonly AddressColumn: string;
}

export const COLUMNS_TO_DISPLAY_IN_SEARCH_LIST: SearchColumns<PlaceRow> = {
  PlaceIdColumn: 'NewRma.PlaceSearchList.PlaceIdColumn',
  GlobalNameColumn: 'NewRma.PlaceSearchList.GlobalNameColumn',
  AddressColumn: 'NewRma.PlaceSearchList.AddressColumn',
  CityColumn: 'NewRma.PlaceSearchList.CityColumn',
  ZipPostColumn: 'NewRma.PlaceSearchList.ZipPostColumn',
  CountryColumn: 'NewRma.PlaceSearchList.CountryColumn',
};

export const rowOf = (place: StoredPlace): PlaceRow => ({
  ...place,
  AddressColumn: join(
    [place.FirstAddressColumn, place.SecondAddressColumn, place.ThirdAddressColumn, place.FourthAddressColumn],
    ', ',
  ),
});

/** What the form of an order gets of the place. */
function forOrder(place: PlaceRow) {
  const { PlaceIdColumn, AddressColumn, CityColumn, ZipPostColumn, CountryColumn } = place;
  const address = [AddressColumn, join([CityColumn, ZipPostColumn]), CountryColumn];
  return [
    join([PlaceIdColumn, place.GlobalNameColumn, ...address], '\n'),
    PlaceIdColumn,
    join([place.AddressNameColumn, ...address], '\n'),
    place.AddressIdColumn,
    place.PoRequiredColumn === 'Y',
    AddressColumn,
    ZipPostColumn,
    CityColumn,
    CountryColumn,
    place.CountryIdColumn,
    place.NotificationText,
    place.BLANKET_PO,
    place.SfnEnabled,
    place.RequiredDescriptionCharactersCount,
  ] as const;
}

/** What the form of a pick-up gets: the address where the units are collected, line by line. */
function forPickUp(place: PlaceRow) {
  const label = join([place.GlobalNameColumn, place.PlaceIdColumn, place.ZipPostColumn], '\n');
  return [
    label,
    label,
    place.FirstAddressColumn,
    place.SecondAddressColumn,
    place.ThirdAddressColumn,
    place.FourthAddressColumn,
    place.ZipPostColumn,
    place.CityColumn,
    place.STATE_COLUMN,
    place.COUNTRY_CODE_COLUMN,
  ] as const;
}

export type OrderPlace = ReturnType<typeof forOrder>;
export type PickUpPlace = ReturnType<typeof forPickUp>;

export function handOver(place: PlaceRow, navigation: Navigation) {
  const given = paramsOf<'PlaceSearch'>(navigation);
  return (
    given.onSelectItemInPlaceSearchAction?.(...forOrder(place)) ??
    given.onSelectItemInPredefinedPlaceSearchAction?.(...forPickUp(place))
  );
}
