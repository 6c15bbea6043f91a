import { Logger } from '../../../../base/log/Logger';
import { DataAccess } from '../../../data/access';
import { countedBy } from '../../../frame/actions/counted';
import type { Lookup } from '../core/lookup/lookup';
import { getFsmUserAsync } from '../core/RmaManager';
import {
  COLUMNS_TO_DISPLAY_IN_SEARCH_LIST as columns,
  handOver,
  type PlaceRow,
  rowOf,
  type StoredPlace,
} from './places';
import { PLACE_SEARCH_QUERY } from './queries';
import { placeSearchSlice } from './slice';

const types = placeSearchSlice.actions;

/** Searches the places that the user may order for. */
export const placeLookup: Lookup<PlaceRow> = {
  slice: placeSearchSlice,
  types,
  counted: countedBy(placeSearchSlice, (result) => types.laoding({ result }), new Logger('PlaceSearch')),
  clear: () => types.laoding({ result: 0 }),
  columns,
  read: async () => {
    const { personId } = await getFsmUserAsync();
    const places = await DataAccess.sql.fetchDataFromLocalStorage<StoredPlace>(PLACE_SEARCH_QUERY, [
      String(personId ?? ''),
    ]);
    return places.map(rowOf);
  },
  handOver,
  count: ({ PlaceIdColumn }) => ({ action: 'Place selected', label: PlaceIdColumn }),
};
