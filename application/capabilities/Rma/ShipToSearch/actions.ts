import { Logger } from '../../../../base/log/Logger';
import { paramsOf } from '../../../../base/navigation';
import { DataAccess } from '../../../data/access';
import { countedBy } from '../../../frame/actions/counted';
import { closingBoth, type Lookup, placeOf } from '../core/lookup/lookup';
import {
  type AddressRow,
  addressLabel,
  COLUMNS_TO_DISPLAY_IN_SEARCH_LIST as columns,
  rowOf,
  SHIP_TO_SEARCH_QUERY,
  type StoredAddress,
} from './addresses';
import { shipToSearchSlice } from './slice';

const types = shipToSearchSlice.actions;

/** Searches the delivery addresses of the new RMA's place. */
export const shipToLookup: Lookup<AddressRow> = {
  slice: shipToSearchSlice,
  types,
  counted: countedBy(shipToSearchSlice, (result) => types.LOADING({ result }), new Logger('ShipToSearch')),
  clear: types.RESET_STATE,
  columns,
  read: async (state) => {
    const { fetchDataFromLocalStorage: read } = DataAccess.sql;
    return (await read<StoredAddress>(SHIP_TO_SEARCH_QUERY, [placeOf(state)])).map(rowOf);
  },
  handOver: (address, navigation) => {
    const { CustomerName: name, Street: street, City: city, PostalCode: postalCode } = address;
    const label = addressLabel({ name, street, city, postalCode, country: address.CountryFullName });
    return paramsOf<'ShipToSearch'>(navigation).onSelectItemInSearchAction?.(label, address.AddressId);
  },
  count: ({ AddressId }) => ({ action: 'Delivery Address selected', label: String(AddressId) }),
  openForm: (navigation) =>
    navigation.navigate('NewShipTo', {
      newShipToBackAction: closingBoth(navigation, paramsOf<'ShipToSearch'>(navigation).onSelectItemInSearchAction),
    }),
};
