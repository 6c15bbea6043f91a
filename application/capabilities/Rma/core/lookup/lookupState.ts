import type { PayloadAction } from '@reduxjs/toolkit';
import type { WithRowsShown } from '../../../../data/rowsOfNow';
import type { WithLoading } from '../../../../frame/slices/loading';

/** The state of a screen that searches rows of the database. */
export interface LookupState<Item> extends WithLoading, WithRowsShown {
  readonly items: readonly Item[];
  /** The items that the search has found. */
  readonly results: readonly Item[];
  readonly searchCriteria: string;
}

export const emptyLookup = { items: [], results: [], searchCriteria: '', loading: 0 };

/** The reducers that these screens share. */
export const lookupCases = <State extends LookupState<unknown>>() => ({
  fetchDataFromDb: (state: State, { payload }: PayloadAction<Pick<State, 'items' | 'results' | 'shown'>>): State => ({
    ...state,
    ...payload,
  }),
  changeSearchText: (state: State, { payload }: PayloadAction<Pick<State, 'results' | 'searchCriteria'>>): State => ({
    ...state,
    ...payload,
  }),
});

export const storeLoading = <State extends WithLoading>(
  state: State,
  { payload }: PayloadAction<{ result: number }>,
): State => ({ ...state, loading: payload.result });
