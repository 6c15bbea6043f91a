import { Logger } from '../../../../base/log/Logger';
import { type Navigation, paramsOf } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { DataAccess } from '../../../data/access';
import { countedBy } from '../../../frame/actions/counted';
import { fetchDataFromDb as fetchRows, type Search } from '../core/lookup/lookup';
import { getFsmUserAsync } from '../core/RmaManager';
import { COLUMNS_TO_DISPLAY_IN_SEARCH_LIST } from '../MyRmas/rows';
import { SQL_QUERY } from './queries';
import { type RmaPickUpRow, rowsOf, STORED } from './rows';
import { type PickUpSelectionState, pickUpSelectionSlice } from './slice';

const types = pickUpSelectionSlice.actions;

export const pickUpSearch: Search<RmaPickUpRow, PickUpSelectionState> = {
  slice: pickUpSelectionSlice,
  types,
  counted: countedBy(pickUpSelectionSlice, (result) => types.LOADING({ result }), new Logger('RmaSearchForPickUp')),
  columns: COLUMNS_TO_DISPLAY_IN_SEARCH_LIST,
  read: async () => {
    const { personId } = await getFsmUserAsync();
    const stored = await DataAccess.sql.fetchLongList(SQL_QUERY, STORED, [String(personId ?? '')]);
    return rowsOf(stored, Date.now());
  },
};

export const fetchDataFromDb = () => fetchRows(pickUpSearch);

/** Does nothing while the rows are being read. */
const whenLoaded =
  (action: typeof types.MARK_ALL | typeof types.UNMARK_ALL) => (): AppThunk => (dispatch, getState) => {
    if (sliceOf(getState(), pickUpSelectionSlice).loading === 0) dispatch(action());
  };
export const markAll = whenLoaded(types.MARK_ALL);
export const unmarkAll = whenLoaded(types.UNMARK_ALL);

/** Takes the marked RMAs to the form of a pick-up: to the one that has opened this list, or else to a new one. */
export const submitIds =
  (navigation: Navigation): AppThunk =>
  (dispatch, getState) => {
    const { items, selectedItems: rmaId } = sliceOf(getState(), pickUpSelectionSlice);
    const given = paramsOf<'RmaSearchForPickUp'>(navigation);
    const { forResult, onSubmitResult, itemsIdsToSelect = [], menuSubsectionParams } = given;
    if (forResult && onSubmitResult) {
      // The form may hold RMAs that this list does not offer. The user cannot unmark them here, so they stay.
      const others = itemsIdsToSelect.filter((id) => !items.some(({ RmaNumberColumn }) => RmaNumberColumn === id));
      dispatch(onSubmitResult([...others, ...rmaId]));
      navigation.goBack();
      return;
    }
    navigation.navigate('PickupRMA', {
      rmaId,
      menuSubsectionParams,
      doWhenSaving: () => dispatch(types.SUBMIT_IDS()),
    });
  };
