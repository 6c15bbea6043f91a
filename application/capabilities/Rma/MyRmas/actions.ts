import { Logger } from '../../../../base/log/Logger';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { findRecords } from '../../../../components/SearchScreen';
import { DataAccess } from '../../../data/access';
import { wrapAction } from '../../../frame/actions/ActionWrapper';
import { loadingCounter } from '../../../frame/slices/loading';
import { getFsmUserAsync } from '../core/RmaManager';
import { SQL_QUERY } from './queries';
import { COLUMNS_TO_DISPLAY_IN_SEARCH_LIST as COLUMNS, STORED, type StoredRma, shownOn, sortRmaList } from './rows';
import { myRmasSlice } from './slice';

const logger = new Logger('RmaSearch');
const types = myRmasSlice.actions;
const counter = loadingCounter(myRmasSlice, (result) => types.loading({ result }));

const readRmas = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { personId } = await getFsmUserAsync();
  const stored = await DataAccess.sql.fetchLongList<StoredRma>(SQL_QUERY, STORED, [String(personId ?? '')]);
  const items = sortRmaList(stored.map(shownOn(Date.now())));
  // What the user typed meanwhile holds for the new rows too.
  const { searchTextValue } = sliceOf(getState(), myRmasSlice);
  dispatch(types.fetchDataFromDb({ items, results: findRecords(items, COLUMNS, searchTextValue) }));
};

/** Reads the list anew. When that fails the user hears so, and keeps the rows that are there. */
export const fetchDataFromDb = (): AppThunk<Promise<unknown>> =>
  wrapAction(readRmas(), logger).withLoadingState(counter).onExceptionWithErrorNotification().toAction();

export const onChangeSearchText =
  (searchTextValue: string): AppThunk =>
  (dispatch, getState) => {
    const { items } = sliceOf(getState(), myRmasSlice);
    dispatch(types.changeSearchText({ searchTextValue, results: findRecords(items, COLUMNS, searchTextValue) }));
  };

/** The state is now that of this screen. */
export const takeState = (screenId: string) =>
  types.NAVIGATION_RESET_LATE_UNMOUNT_ERROR_WORKAROUND({ navigationResetLateUnmountErrorWorkaround: screenId });

/** Empties the state, unless another screen of this kind has taken it over. */
export const resetStateToInitial =
  (screenId: string): AppThunk =>
  (dispatch, getState) => {
    const owner = sliceOf(getState(), myRmasSlice).navigationResetLateUnmountErrorWorkaround;
    if (owner === screenId) dispatch(types.RESET_STATE());
  };
