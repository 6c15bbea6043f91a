import { createAction, createReducer } from '@reduxjs/toolkit';
import type { Row } from './rowSource';

export const NAME = 'AutocompleteInput';

export interface SuggestionRow extends Row {
  readonly itemUniqueKey: number;
}

export interface AutocompleteInputState {
  readonly dataSource: readonly SuggestionRow[];
}

export const rowsFetched = createAction<{ readonly dataSource: readonly SuggestionRow[] }>('fetchDataFromDb');

export const reducer = createReducer<AutocompleteInputState>({ dataSource: [] }, (on) => {
  on.addCase(rowsFetched, (state, { payload }) => ({ ...state, dataSource: payload.dataSource }));
});
