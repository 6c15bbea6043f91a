import { Logger } from '../../../base/log/Logger';
import type { Navigation } from '../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../base/store';
import { findRecords } from '../../../components/SearchScreen';
import { DataAccess } from '../../data/access';
import { syncErrorsDetailsSlice } from './detailsSlice';
import { syncErrorsListSlice } from './listSlice';
import { COLUMNS, errorOf, QUERY_SYNC_ERRORS_SQL, type StoredError, type SyncError } from './syncErrors';

const logger = new Logger('SyncErrorsList');
const types = syncErrorsListSlice.actions;

/** Leaves out errors that name no record, since they lead nowhere. */
const find = (errors: readonly SyncError[], text: string) =>
  findRecords(errors, COLUMNS, text).filter(({ id, tableName }) => id || tableName);

const readErrors = () => DataAccess.sql.fetchDataFromLocalStorage<StoredError>(QUERY_SYNC_ERRORS_SQL);

export const onReload = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(types.TOGGLE_LOADING({ loading: true }));
  dispatch(types.ERROR_LIST_LOADED_ERROR({ loadingError: false }));
  try {
    const allSyncErrors = (await readErrors()).map(errorOf);
    const syncErrors = find(allSyncErrors, sliceOf(getState(), syncErrorsListSlice).filterVal);
    dispatch(types.ERROR_LIST_LOADED_SUCCESS({ allSyncErrors, syncErrors }));
  } catch (error) {
    logger.error(error);
    dispatch(types.ERROR_LIST_LOADED_ERROR({ loadingError: true }));
  }
  dispatch(types.TOGGLE_LOADING({ loading: false }));
};

export const onChangeSearchText =
  (filterVal: string): AppThunk =>
  (dispatch, getState) => {
    const { allSyncErrors } = sliceOf(getState(), syncErrorsListSlice);
    dispatch(types.CHANGE_SEARCH_TEXT({ syncErrors: find(allSyncErrors, filterVal), filterVal }));
  };

export const onItemPress = (item: SyncError, navigation: Navigation): void =>
  navigation.navigate('SyncErrorsDetails', { item });

export const showDetails =
  (errorDetails: SyncError): AppThunk =>
  (dispatch) => {
    dispatch(syncErrorsDetailsSlice.actions.RESETSTATE());
    dispatch(syncErrorsDetailsSlice.actions.UPDATE_ERROR_DETAILS({ errorDetails }));
  };

/** Closes the error when its order is settled, for instance after the user has deleted it. */
export async function leaveWhenSettled({ id, tableName }: SyncError, navigation: Navigation): Promise<void> {
  try {
    const isOpen = (await readErrors()).some((error) => error.id === id && error.table_name === tableName);
    if (!isOpen && navigation.isFocused()) navigation.goBack();
  } catch (error) {
    logger.warn(error);
  }
}
