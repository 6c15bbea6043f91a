import { createSlice } from '@reduxjs/toolkit';
import { emptyLookup, type LookupState, lookupCases, storeLoading } from '../core/lookup/lookupState';
import type { AddressRow } from './addresses';

const initialState: LookupState<AddressRow> = emptyLookup;

export const shipToSearchSlice = createSlice({
  name: 'shipToSearch',
  initialState,
  reducers: {
    ...lookupCases<LookupState<AddressRow>>(),
    LOADING: storeLoading<LookupState<AddressRow>>,
    RESET_STATE: () => initialState,
  },
});
