import { Logger } from '../../../../base/log/Logger';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { findRecords } from '../../../../components/SearchScreen';
import { DataAccess } from '../../../data/access';
import { rowsNow } from '../../../data/rowsOfNow';
import { countedBy } from '../../../frame/actions/counted';
import { getFsmUserAsync } from '../core/RmaManager';
import { SQL_QUERY } from './queries';
import { COLUMNS_TO_DISPLAY_IN_SEARCH_LIST as COLUMNS, STORED, shownOn, sortRmaList } from './rows';
import { myRmasSlice } from './slice';

const types = myRmasSlice.actions;
const counted = countedBy(myRmasSlice, (result) => types.loading({ result }), new Logger('RmaSearch'));

/** Reads the list anew. If that fails, the user reads so, and the old rows stay. */
export const fetchDataFromDb = (): AppThunk<Promise<unknown>> =>
  counted(async (dispatch, getState) => {
    const shown = rowsNow();
    const { personId } = await getFsmUserAsync();
    const stored = await DataAccess.sql.fetchLongList(SQL_QUERY, STORED, [String(personId ?? '')]);
    const items = sortRmaList(stored.map(shownOn(Date.now())));
    // The user may have typed while the rows were read.
    const { searchTextValue } = sliceOf(getState(), myRmasSlice);
    dispatch(types.fetchDataFromDb({ items, results: findRecords(items, COLUMNS, searchTextValue), shown }));
  });

export const onChangeSearchText =
  (searchTextValue: string): AppThunk =>
  (dispatch, getState) => {
    const { items } = sliceOf(getState(), myRmasSlice);
    dispatch(types.changeSearchText({ searchTextValue, results: findRecords(items, COLUMNS, searchTextValue) }));
  };
