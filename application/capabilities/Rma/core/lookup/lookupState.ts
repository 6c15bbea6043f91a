import type { PayloadAction } from '@reduxjs/toolkit';
import type { WithLoading } from '../../../../frame/slices/loading';

/** State of a screen on which something is looked up for a form. */
export interface LookupState<Item> extends WithLoading {
  readonly items: readonly Item[];
  /** What the search has left of them. */
  readonly results: readonly Item[];
  readonly searchCriteria: string;
}

export const emptyLookup = { items: [], results: [], searchCriteria: '', loading: 0 };

/** The cases that the slices of such screens share. */
export const lookupCases = <State extends LookupState<unknown>>() => ({
  fetchDataFromDb: (state: State, { payload }: PayloadAction<Pick<State, 'items' | 'results'>>): State => ({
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
