import { createSlice } from '@reduxjs/toolkit';
import { emptyLookup, type LookupState, lookupCases, storeLoading } from '../core/lookup/lookupState';
import type { PlaceRow } from './places';

const initialState: LookupState<PlaceRow> = emptyLookup;

/** This state stays when the search closes, so that the next search begins with the last text. */
export const placeSearchSlice = createSlice({
  name: 'placeSearch',
  initialState,
  reducers: { ...lookupCases<LookupState<PlaceRow>>(), laoding: storeLoading<LookupState<PlaceRow>> },
});
