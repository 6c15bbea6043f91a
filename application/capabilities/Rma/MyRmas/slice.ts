import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WithRowsShown } from '../../../data/rowsOfNow';
import type { WithLoading } from '../../../frame/slices/loading';
import type { RmaSearchRow } from './rows';

interface MyRmasState extends WithLoading, WithRowsShown {
  readonly items: readonly RmaSearchRow[];
  /** The items that the search has found. */
  readonly results: readonly RmaSearchRow[];
  readonly searchTextValue: string;
}

const initialState: MyRmasState = { items: [], results: [], searchTextValue: '', loading: 0 };

export const myRmasSlice = createSlice({
  name: 'rmaSearch',
  initialState,
  reducers: {
    fetchDataFromDb: (state, { payload }: PayloadAction<Pick<MyRmasState, 'items' | 'results' | 'shown'>>) => ({
      ...state,
      ...payload,
    }),
    changeSearchText: (state, { payload }: PayloadAction<Pick<MyRmasState, 'results' | 'searchTextValue'>>) => ({
      ...state,
      ...payload,
    }),
    loading: (state, { payload }: PayloadAction<{ result: number }>) => ({ ...state, loading: payload.result }),
    RESET_STATE: () => initialState,
  },
});
