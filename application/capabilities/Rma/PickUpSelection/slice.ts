import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { emptyLookup, type LookupState, lookupCases, storeLoading } from '../core/lookup/lookupState';
import type { RmaPickUpRow } from './rows';

export interface PickUpSelectionState extends LookupState<RmaPickUpRow> {
  /** The numbers of the marked RMAs, in the order in which they were marked. The search may hide some. */
  readonly selectedItems: readonly string[];
}

const initialState: PickUpSelectionState = { ...emptyLookup, selectedItems: [] };

const numberOf = ({ RmaNumberColumn }: RmaPickUpRow) => RmaNumberColumn;

/** Marks these RMAs if they are in the list, and no others. */
function withMarks(state: PickUpSelectionState, wanted: readonly string[]): PickUpSelectionState {
  const listed = new Set(state.items.map(numberOf));
  const selectedItems = wanted.filter((number) => listed.has(number));
  const marked = new Set(selectedItems);
  const mark = (rows: readonly RmaPickUpRow[]) =>
    rows.map((row) => (row.checked === marked.has(numberOf(row)) ? row : { ...row, checked: !row.checked }));
  return { ...state, selectedItems, items: mark(state.items), results: mark(state.results) };
}

const { fetchDataFromDb, changeSearchText } = lookupCases<PickUpSelectionState>();

export const pickUpSelectionSlice = createSlice({
  name: 'rmaSearchForPickUp',
  initialState,
  reducers: {
    changeSearchText,
    /** Rows that are still there keep their marks. */
    fetchDataFromDb: (state, action: Parameters<typeof fetchDataFromDb>[1]) =>
      withMarks(fetchDataFromDb(state, action), state.selectedItems),
    markItem: (state, { payload: { item } }: PayloadAction<{ item: RmaPickUpRow }>) => {
      const others = state.selectedItems.filter((number) => number !== numberOf(item));
      return withMarks(state, others.length < state.selectedItems.length ? others : [...others, numberOf(item)]);
    },
    MARK_ITEMS: (state, { payload }: PayloadAction<readonly string[]>) => withMarks(state, payload),
    /** Marks everything that the search has found. Earlier marks stay. */
    MARK_ALL: (state) => withMarks(state, [...new Set([...state.selectedItems, ...state.results.map(numberOf)])]),
    UNMARK_ALL: (state) => withMarks(state, []),
    /** Dispatched when the user saves a pick-up of the marked RMAs. */
    SUBMIT_IDS: (state) => ({ ...state }),
    LOADING: storeLoading<PickUpSelectionState>,
    RESET_STATE: () => initialState,
  },
});
