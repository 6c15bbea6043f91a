import { createSlice } from '@reduxjs/toolkit';
import { emptyLookup, type LookupState, lookupCases, storeLoading } from '../core/lookup/lookupState';
import type { PlaceRow } from './places';

const initialState: LookupState<PlaceRow> = emptyLookup;

/** Nothing empties it: whoever searches again finds the text that was typed last. */
export const placeSearchSlice = createSlice({
  name: 'placeSearch',
  initialState,
  reducers: { ...lookupCases<LookupState<PlaceRow>>(), laoding: storeLoading<LookupState<PlaceRow>> },
});
