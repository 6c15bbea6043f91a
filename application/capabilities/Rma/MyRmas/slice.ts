import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WithLoading } from '../../../frame/slices/loading';
import type { RmaSearchRow } from './rows';

interface MyRmasState extends WithLoading {
  readonly items: readonly RmaSearchRow[];
  /** What the search has left of them. */
  readonly results: readonly RmaSearchRow[];
  readonly searchTextValue: string;
  /** The screen that this state belongs to. One that takes its place in the stack opens before the old one closes. */
  readonly navigationResetLateUnmountErrorWorkaround?: string;
}

const initialState: MyRmasState = { items: [], results: [], searchTextValue: '', loading: 0 };

export const myRmasSlice = createSlice({
  name: 'rmaSearch',
  initialState,
  reducers: {
    fetchDataFromDb: (state, { payload }: PayloadAction<Pick<MyRmasState, 'items' | 'results'>>) => ({
      ...state,
      ...payload,
    }),
    changeSearchText: (state, { payload }: PayloadAction<Pick<MyRmasState, 'results' | 'searchTextValue'>>) => ({
      ...state,
      ...payload,
    }),
    loading: (state, { payload }: PayloadAction<{ result: number }>) => ({ ...state, loading: payload.result }),
    NAVIGATION_RESET_LATE_UNMOUNT_ERROR_WORKAROUND: (
      state,
      { payload }: PayloadAction<Pick<MyRmasState, 'navigationResetLateUnmountErrorWorkaround'>>,
    ) => ({ ...state, ...payload }),
    RESET_STATE: () => initialState,
  },
});
