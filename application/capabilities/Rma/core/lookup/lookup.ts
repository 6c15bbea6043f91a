import type { UnknownAction } from '@reduxjs/toolkit';
import type { Navigation } from '../../../../../base/navigation';
import { trackEvent } from '../../../../../base/statistics';
import { type AppState, type AppThunk, type SliceHandle, sliceOf } from '../../../../../base/store';
import { findRecords, type SearchColumns } from '../../../../../components/SearchScreen';
import { rowsNow } from '../../../../data/rowsOfNow';
import type { countedBy } from '../../../../frame/actions/counted';
import { newRmaSlice } from '../../NewRma/slice';
import { RMA_EVENT_CATEGORY } from '../rmaConstants';
import type { LookupState } from './lookupState';

/** A screen that searches rows of the database. */
export interface Search<Item extends object, State extends LookupState<Item> = LookupState<Item>> {
  readonly slice: SliceHandle<State>;
  readonly types: {
    fetchDataFromDb(payload: Pick<LookupState<Item>, 'items' | 'results' | 'shown'>): UnknownAction;
    changeSearchText(payload: Pick<LookupState<Item>, 'results' | 'searchCriteria'>): UnknownAction;
  };
  readonly counted: ReturnType<typeof countedBy>;
  readonly columns: SearchColumns<Item>;
  /** Reads all rows. The search then works on them. */
  read(state: AppState): Promise<readonly Item[]>;
}

/** A search that chooses one row for a form. */
export interface Lookup<Item extends object> extends Search<Item> {
  /** Gives the choice to the callback that the form has passed, and answers the action which stores it there. */
  handOver(item: Item, navigation: Navigation): AppThunk | undefined;
  /** How a choice is named in the usage statistics. */
  count(item: Item): { readonly action: string; readonly label: string };
  /** Resets the slice when the list closes. */
  clear(): UnknownAction;
  /** Opens the form for a new row, if the user may add one. */
  openForm?(navigation: Navigation): void;
}

/** The place of the RMA that is being ordered. */
export const placeOf = (state: AppState): string => sliceOf(state, newRmaSlice).inputs.placeId.value;

export const fetchDataFromDb = <Item extends object, State extends LookupState<Item>>(
  search: Search<Item, State>,
): AppThunk<Promise<unknown>> =>
  search.counted(async (dispatch, getState) => {
    const shown = rowsNow();
    const items = await search.read(getState());
    // The user may have typed while the rows were read.
    const { searchCriteria } = sliceOf(getState(), search.slice);
    const results = findRecords(items, search.columns, searchCriteria);
    dispatch(search.types.fetchDataFromDb({ items, results, shown }));
  });

export const onChangeSearchText =
  <Item extends object, State extends LookupState<Item>>(
    { slice, types, columns }: Search<Item, State>,
    searchCriteria: string,
  ): AppThunk =>
  (dispatch, getState) => {
    const { items } = sliceOf(getState(), slice);
    dispatch(types.changeSearchText({ searchCriteria, results: findRecords(items, columns, searchCriteria) }));
  };

export const tabItemWithNavigation =
  <Item extends object>(lookup: Lookup<Item>, item: Item, navigation: Navigation): AppThunk =>
  (dispatch) => {
    // While the list closes, the user can still press it for a moment.
    if (!navigation.isFocused()) return;
    const choice = lookup.handOver(item, navigation);
    if (choice) dispatch(choice);
    trackEvent({ category: RMA_EVENT_CATEGORY, ...lookup.count(item) });
    navigation.goBack();
  };

/** Makes the callback for the form of a new row. It passes the row on, and closes that form and the list below it. */
export const closingBoth = <Choice extends readonly unknown[]>(
  list: Navigation,
  take: ((...choice: Choice) => AppThunk) | undefined,
) =>
  take &&
  ((...choice: Choice): AppThunk =>
    (dispatch) => {
      dispatch(take(...choice));
      list.goBack();
    });

/** Ends the form of a new row: passes the row on or, if nobody takes it, goes back to the list, which reads it. */
export const handBack =
  (navigation: Navigation, choice: AppThunk | undefined): AppThunk =>
  (dispatch) => {
    if (!navigation.isFocused()) return;
    if (choice) dispatch(choice);
    else navigation.goBack();
  };
