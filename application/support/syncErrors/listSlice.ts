import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { SyncError } from './syncErrors';

interface SyncErrorsListState {
  readonly loading: boolean;
  readonly loadingError: boolean;
  readonly allSyncErrors: readonly SyncError[];
  /** The errors that the search has found. */
  readonly syncErrors: readonly SyncError[];
  readonly filterVal: string;
}

const initialState: SyncErrorsListState = {
  loading: false,
  loadingError: false,
  allSyncErrors: [],
  syncErrors: [],
  filterVal: '',
};

const take = <Field extends keyof SyncErrorsListState>(
  state: SyncErrorsListState,
  { payload }: PayloadAction<Pick<SyncErrorsListState, Field>>,
): SyncErrorsListState => ({ ...state, ...payload });

export const syncErrorsListSlice = createSlice({
  name: 'syncErrorsList',
  initialState,
  reducers: {
    RESETSTATE: () => initialState,
    TOGGLE_LOADING: take<'loading'>,
    ERROR_LIST_LOADED_ERROR: take<'loadingError'>,
    ERROR_LIST_LOADED_SUCCESS: take<'allSyncErrors' | 'syncErrors'>,
    CHANGE_SEARCH_TEXT: take<'syncErrors' | 'filterVal'>,
  },
});
