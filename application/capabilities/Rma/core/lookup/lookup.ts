import type { UnknownAction } from '@reduxjs/toolkit';
import type { Navigation } from '../../../../../base/navigation';
import { trackEvent } from '../../../../../base/statistics';
import { type AppState, type AppThunk, type SliceHandle, sliceOf } from '../../../../../base/store';
import { findRecords, type SearchColumns } from '../../../../../components/SearchScreen';
import type { countedBy } from '../../../../frame/actions/counted';
import { newRmaSlice } from '../../NewRma/slice';
import { RMA_EVENT_CATEGORY } from '../rmaConstants';
import type { LookupState } from './lookupState';

/** A search among rows of the database. */
export interface Search<Item extends object, State extends LookupState<Item> = LookupState<Item>> {
  readonly slice: SliceHandle<State>;
  readonly types: {
    fetchDataFromDb(payload: Pick<LookupState<Item>, 'items' | 'results'>): UnknownAction;
    changeSearchText(payload: Pick<LookupState<Item>, 'results' | 'searchCriteria'>): UnknownAction;
  };
  readonly counted: ReturnType<typeof countedBy>;
  readonly columns: SearchColumns;
  /** All that there is to choose from. */
  read(state: AppState): Promise<readonly Item[]>;
}

/** The same for a form that wants one of them. */
export interface Lookup<Item extends object> extends Search<Item> {
  /** Asks the opener, by what it has passed to the list, for the action that takes the choice. */
  handOver(item: Item, navigation: Navigation): AppThunk | undefined;
  /** Under which name and with which id a choice is counted. */
  count(item: Item): { readonly action: string; readonly label: string };
  /** What is left behind when the list closes. */
  clear(): UnknownAction;
  /** Opens the form for what is not in the list. */
  openForm?(navigation: Navigation): void;
}

/** The place of the RMA that is being ordered. */
export const placeOf = (state: AppState): string => sliceOf(state, newRmaSlice).inputs.placeId.value;

export const fetchDataFromDb = <Item extends object, State extends LookupState<Item>>(
  search: Search<Item, State>,
): AppThunk<Promise<unknown>> =>
  search.counted(async (dispatch, getState) => {
    const items = await search.read(getState());
    // What the user typed meanwhile holds for the new rows too.
    const { searchCriteria } = sliceOf(getState(), search.slice);
    const results = findRecords(items, search.columns, searchCriteria);
    dispatch(search.types.fetchDataFromDb({ items, results }));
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
    // The list stays pressable for a moment while it closes.
    if (!navigation.isFocused()) return;
    const choice = lookup.handOver(item, navigation);
    if (choice) dispatch(choice);
    trackEvent({ category: RMA_EVENT_CATEGORY, ...lookup.count(item) });
    navigation.goBack();
  };

/** Makes the function that such a form calls with what the user has added. It closes the form and the list below. */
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

/** Of that form: hands over what it has made, or goes back to the list, which reads its rows anew. */
export const handBack =
  (navigation: Navigation, choice: AppThunk | undefined): AppThunk =>
  (dispatch) => {
    if (!navigation.isFocused()) return;
    if (choice) dispatch(choice);
    else navigation.goBack();
  };
