import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WithLoading } from '../../../frame/slices/loading';
import type { ShownPart } from './parts';

interface PartSearchState extends WithLoading {
  /** All parts. The two searches keep different records here. */
  readonly items: readonly object[];
  /** The parts that the search has found. */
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
    // `loading` stays: the reads that are still running will count it down.
    RESET_STATE: ({ loading }) => ({ ...initialState, loading }),
  },
});
