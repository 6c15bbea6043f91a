import type { Logger } from '../../../../base/log/Logger';
import { type Navigation, paramsOf } from '../../../../base/navigation';
import { trackEvent } from '../../../../base/statistics';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { DataAccess } from '../../../data/access';
import { countedBy } from '../../../frame/actions/counted';
import { getFsmUserAsync } from '../core/RmaManager';
import { RMA_EVENT_CATEGORY } from '../core/rmaConstants';
import { newRmaSlice } from '../NewRma/slice';
import { type ContractPart, type PartValues, type ShownPart, valuesOf } from './parts';
import { CONTRACT_PART_QUERY } from './queries';
import { partSearchSlice } from './slice';

/** The differences between the two searches for a part. */
export interface PartSearchKind<Item extends object> {
  readonly logger: Logger;
  /** Reads all parts that the place can order. */
  readonly read: (placeId: string, region?: string) => Promise<readonly Item[]>;
  readonly find: (items: readonly Item[], text: string) => readonly ShownPart[];
}

/** The callback of the form that opens the search. It gets the chosen part. */
export type OnSelectPart = (...part: PartValues) => AppThunk<unknown>;

const types = partSearchSlice.actions;

export function partSearchActions<Item extends object>({ logger, read, find }: PartSearchKind<Item>) {
  const counted = countedBy(partSearchSlice, (result) => types.loading({ result }), logger);

  const readParts =
    (closed: AbortSignal): AppThunk<Promise<void>> =>
    async (dispatch, getState) => {
      const { value: placeId } = sliceOf(getState(), newRmaSlice).inputs.placeId;
      const items = await read(placeId, (await getFsmUserAsync()).region);
      if (closed.aborted) return;
      // The user may have typed while the parts were read.
      const { searchCriteria } = sliceOf(getState(), partSearchSlice);
      dispatch(types.fetchDataFromDb({ items, results: find(items, searchCriteria) }));
    };

  const fetchDataFromDb = (closed: AbortSignal): AppThunk<Promise<unknown>> => counted(readParts(closed));

  const handOver =
    (part: ShownPart, navigation: Navigation): AppThunk<Promise<void>> =>
    async (dispatch, getState) => {
      const { value: placeId } = sliceOf(getState(), newRmaSlice).inputs.placeId;
      const keys = [placeId, part['Part ID'], part.itemUniqueKey];
      const [chosen] = await DataAccess.sql.fetchDataFromLocalStorage<ContractPart>(CONTRACT_PART_QUERY, keys);
      if (!chosen || !navigation.isFocused()) return;
      const { onSelectItemInSearchAction: take } = paramsOf<'PartSearch'>(navigation);
      if (take) dispatch(take(...valuesOf(chosen)));
      trackEvent({ category: RMA_EVENT_CATEGORY, action: 'Part selected', label: chosen['Part ID'] });
      navigation.goBack();
    };

  return {
    /** Reads the parts, and drops them if the screen has closed meanwhile. */
    fetchDataFromDb,
    refresh:
      (closed: AbortSignal): AppThunk =>
      (dispatch, getState) => {
        if (sliceOf(getState(), partSearchSlice).loading === 0) void dispatch(fetchDataFromDb(closed));
      },
    onChangeSearchText:
      (searchCriteria: string): AppThunk =>
      (dispatch, getState) => {
        const items = sliceOf(getState(), partSearchSlice).items as readonly Item[];
        dispatch(types.changeSearchText({ searchCriteria, results: find(items, searchCriteria) }));
      },
    tabItemWithNavigation: (part: ShownPart, navigation: Navigation): AppThunk<Promise<unknown>> =>
      counted(handOver(part, navigation)),
    resetStateToInitial: types.RESET_STATE,
  };
}

export type PartSearchActions = ReturnType<typeof partSearchActions>;
