import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CustomerLocationNode } from '../core/reportRecords';
import { type LocationEntry, listLocations, matching, pressed, withAllShown, withWholeCountry } from './locations';

interface CustomerLocationState {
  /** All locations, with their present marks. */
  readonly tempResults: readonly LocationEntry[];
  /** The locations that the filter shows. */
  readonly filteredResults: readonly LocationEntry[];
  readonly searchText: string;
  /** Whether everything that is shown is checked. */
  readonly areAllItemsSelected: boolean;
}

export interface OpenedWith {
  readonly allLocations: readonly CustomerLocationNode[];
  readonly alreadySelectedLocations: readonly LocationEntry[];
}

function shown(tempResults: readonly LocationEntry[], searchText: string): CustomerLocationState {
  const filteredResults = matching(tempResults, searchText);
  return {
    tempResults,
    searchText,
    filteredResults,
    areAllItemsSelected: filteredResults.every(({ checked }) => checked),
  };
}

export const customerLocationSlice = createSlice({
  name: 'customerLocationSearch',
  initialState: shown([], ''),
  reducers: {
    setFetchedData: (_, { payload: { allLocations, alreadySelectedLocations } }: PayloadAction<OpenedWith>) =>
      shown(listLocations(allLocations, alreadySelectedLocations), ''),
    FILTERED_DATA: ({ tempResults }, { payload }: PayloadAction<string>) => shown(tempResults, payload),
    ON_PRESS_CHECKBOX: ({ tempResults, searchText }, { payload }: PayloadAction<LocationEntry>) =>
      shown(pressed(tempResults, payload), searchText),
    SELECT_ALL_FOR_COUNTRY: ({ tempResults, searchText }, { payload }: PayloadAction<LocationEntry>) =>
      shown(withWholeCountry(tempResults, payload.name), searchText),
    SELECT_AND_DESELECT_ALL: ({ tempResults, filteredResults, searchText, areAllItemsSelected }) =>
      shown(withAllShown(tempResults, filteredResults, !areAllItemsSelected), searchText),
  },
});
