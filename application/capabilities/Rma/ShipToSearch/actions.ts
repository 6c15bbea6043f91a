import { Logger } from '../../../../base/log/Logger';
import { DataAccess } from '../../../data/access';
import { loadingCounter } from '../../../frame/slices/loading';
import { type Lookup, placeOf } from '../core/lookup/lookup';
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

/** A search among the delivery addresses of the new RMA's place. */
export const shipToLookup: Lookup<AddressRow> = {
  slice: shipToSearchSlice,
  types,
  counter: loadingCounter(shipToSearchSlice, (result) => types.LOADING({ result })),
  logger: new Logger('ShipToSearch'),
  clear: types.RESET_STATE,
  columns,
  read: async (state) => {
    const { fetchDataFromLocalStorage: read } = DataAccess.sql;
    return (await read<StoredAddress>(SHIP_TO_SEARCH_QUERY, [placeOf(state)])).map(rowOf);
  },
  handOver: (address, { onSelectItemInSearchAction: take }) => {
    const { CustomerName: name, Street: street, City: city, PostalCode: postalCode } = address;
    return take?.(
      addressLabel({ name, street, city, postalCode, country: address.CountryFullName }),
      address.AddressId,
    );
  },
  count: ({ AddressId }) => ({ action: 'Delivery Address selected', label: String(AddressId) }),
  form: { routeName: 'NewShipTo', callback: 'newShipToBackAction' },
};
