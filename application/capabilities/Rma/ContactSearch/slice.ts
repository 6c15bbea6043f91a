import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { emptyLookup, type LookupState, lookupCases, storeLoading } from '../core/lookup/lookupState';
import type { ContactRow } from './contacts';

interface ContactSearchState extends LookupState<ContactRow> {
  readonly showCheckboxes?: boolean;
}

const initialState: ContactSearchState = emptyLookup;

const withRows = (state: ContactSearchState, change: (row: ContactRow) => ContactRow): ContactSearchState => ({
  ...state,
  items: state.items.map(change),
  results: state.results.map(change),
});

export const contactSearchSlice = createSlice({
  name: 'contactSearch',
  initialState,
  reducers: {
    ...lookupCases<ContactSearchState>(),
    /** Each time the boxes appear, none is marked. */
    toggleMultiselect: (state, { payload }: PayloadAction<{ readonly showMultiselect: boolean }>) => ({
      ...withRows(state, (row) => ({ ...row, checked: false })),
      showCheckboxes: payload.showMultiselect,
    }),
    markItem: (state, { payload: { item } }: PayloadAction<{ readonly item: ContactRow }>) =>
      withRows(state, (row) => (row.itemUniqueKey === item.itemUniqueKey ? { ...row, checked: !row.checked } : row)),
    loading: storeLoading<ContactSearchState>,
    resetState: () => initialState,
  },
});
