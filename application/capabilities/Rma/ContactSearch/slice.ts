import { createSlice } from '@reduxjs/toolkit';
import { emptyLookup, type LookupState, lookupCases, storeLoading } from '../core/lookup/lookupState';
import type { ContactRow } from './contacts';

const initialState: LookupState<ContactRow> = emptyLookup;

export const contactSearchSlice = createSlice({
  name: 'contactSearch',
  initialState,
  reducers: {
    ...lookupCases<LookupState<ContactRow>>(),
    loading: storeLoading<LookupState<ContactRow>>,
    resetState: () => initialState,
  },
});
