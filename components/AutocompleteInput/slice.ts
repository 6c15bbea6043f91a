import { createAction, createSlice } from '@reduxjs/toolkit';
import type { Row } from './rowSource';

export interface SuggestionRow extends Row {
  readonly itemUniqueKey: number;
}

export interface AutocompleteInputState {
  readonly dataSource: readonly SuggestionRow[];
}

const initialState: AutocompleteInputState = { dataSource: [] };

/** Other code expects this type without the slice's name before it. */
export const rowsFetched = createAction<AutocompleteInputState>('fetchDataFromDb');

export const autocompleteSlice = createSlice({
  name: 'AutocompleteInput',
  initialState,
  reducers: {},
  extraReducers: (on) => {
    on.addCase(rowsFetched, (_state, { payload }) => payload);
  },
});
