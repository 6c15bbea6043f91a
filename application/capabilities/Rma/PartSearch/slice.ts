import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WithLoading } from '../../../frame/slices/loading';
import type { ShownPart } from './parts';

interface PartSearchState extends WithLoading {
  /** What there is to search in; each kind of search knows its own. */
  readonly items: readonly object[];
  /** What the search has left of it. */
  readonly results: readonly ShownPart[];
  readonly searchCriteria: string;
}

const initialState: PartSearchState = { items: [], results: [], searchCriteria: '', loading: 0 };

export const partSearchSlice = createSlice({
  name: 'partSearch',
  initialState,
  reducers: {
    changeSearchText: (state, { payload }: PayloadAction<Pick<PartSearchState, 'results' | 'searchCriteria'>>) => ({
      ...state,
      ...payload,
    }),
    fetchDataFromDb: (state, { payload }: PayloadAction<Pick<PartSearchState, 'items' | 'results'>>) => ({
      ...state,
      ...payload,
    }),
    loading: (state, { payload }: PayloadAction<{ result: number }>) => ({ ...state, loading: payload.result }),
    // What is still being read counts until it is there.
    RESET_STATE: ({ loading }) => ({ ...initialState, loading }),
  },
});
