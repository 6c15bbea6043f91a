import { Logger } from '../../../../base/log/Logger';
import type { Navigation } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { joinWithoutUselessSeparators } from '../../../../base/utils/stringUtils';
import { askUser } from '../../../../components/ModalWindow/askUser';
import { DataAccess } from '../../../data/access';
import { countedBy } from '../../../frame/actions/counted';
import { readCountries } from '../core/countries';
import type { PickUpPlace } from '../PlaceSearch/places';
import type { PickupValues } from './inputs';
import { PLACE_SEARCH_BY_REQUEST_ID_QUERY, SUPERSIZED_AND_OVERSIZED_QUERY } from './queries';
import { changeInput, pickupRmaSlice, updateInputValue } from './slice';

const types = pickupRmaSlice.actions;
export const logger = new Logger('PickupRma');
export const counted = countedBy(pickupRmaSlice, (result) => types.LOADING({ result }), logger);
const { fetchDataFromLocalStorage: read } = DataAccess.sql;

type RequestIds = readonly string[];

async function findPlace(requestId: string): Promise<PickupValues | undefined> {
  const [place] = await read<PickupValues & { readonly id: string }>(PLACE_SEARCH_BY_REQUEST_ID_QUERY, [requestId]);
  if (!place) return undefined;
  const { id, ...address } = place;
  const label = joinWithoutUselessSeparators([address.name, id, address.postalCode], '\n');
  return { ...address, placeLabel: label, name: label };
}

const userAsContact = (): AppThunk<PickupValues> => (_, getState) => {
  const { firstName, lastName, phone, email } = getState().commonDataState.loggedUser ?? {};
  return { contact: joinWithoutUselessSeparators([firstName, lastName]), phone, email };
};

/** Whether the form still holds these RMAs. If not, what was read for them comes too late. */
const stillHolds =
  (requestIds: RequestIds): AppThunk<boolean> =>
  (_, getState) =>
    sliceOf(getState(), pickupRmaSlice).inputs.rmaIds.value === requestIds;

const checkSizes =
  (requestIds: RequestIds): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const [sizes] = await read<{ readonly oversized: number; readonly supersized: number }>(
      SUPERSIZED_AND_OVERSIZED_QUERY,
      [JSON.stringify(requestIds)],
    );
    if (!dispatch(stillHolds(requestIds))) return;
    const { oversized, supersized } = sizes ?? {};
    dispatch(types.OVERSIZED_DATA({ anyOversized: Boolean(oversized), anySupersized: Boolean(supersized) }));
  };

/** Fills the form for these RMAs. They are collected at the address of the first one. */
export const initalizeData = (requestIds: RequestIds): AppThunk<Promise<unknown>> =>
  counted(async (dispatch) => {
    dispatch(updateInputValue('rmaIds', requestIds));
    const [first] = requestIds;
    const [countries, place] = await Promise.all([readCountries(), first === undefined ? undefined : findPlace(first)]);
    if (!dispatch(stillHolds(requestIds))) return;
    dispatch(types.INITIALIEZE_DATA({ countries, place: place && { ...place, ...dispatch(userAsContact()) } }));
    await dispatch(checkSizes(requestIds));
  });

export const clearForm = (): AppThunk => (dispatch) => {
  dispatch(types.RESET_STATE());
  void dispatch(initalizeData([]));
};

export const chooseCountry =
  (code: string): AppThunk =>
  (dispatch) => {
    dispatch(changeInput('country', code));
    dispatch(types.REFRESH_STATES());
  };

/** The callback for the place search. */
export const onSelectItemInPredefinedPlaceSearchAction =
  (...place: PickUpPlace): AppThunk =>
  (dispatch, getState) => {
    const [placeLabel, name, address, address2, address3, address4, postalCode, city, state_prov, country] = place;
    const chosen = { placeLabel, name, address, address2, address3, address4, postalCode, city, state_prov, country };
    const { countries } = sliceOf(getState(), pickupRmaSlice);
    dispatch(types.INITIALIEZE_DATA({ countries, place: chosen }));
  };

/** The callback for the selection of RMAs. If the form has a place already, only its RMAs change. */
export const onSubmitResult =
  (requestIds: RequestIds): AppThunk =>
  (dispatch, getState) => {
    if (!sliceOf(getState(), pickupRmaSlice).inputs.placeLabel.value) {
      void dispatch(initalizeData(requestIds));
      return;
    }
    dispatch(updateInputValue('rmaIds', requestIds));
    void dispatch(counted(checkSizes(requestIds)));
  };

export const addRmas =
  (navigation: Navigation): AppThunk =>
  (_, getState) =>
    // The same list may be open below this form. `push` opens a second one above it.
    navigation.push('RmaSearchForPickUp', {
      onSubmitResult,
      useExistingItemsIfAvailable: true,
      forResult: true,
      showCheckboxes: true,
      itemsIdsToSelect: sliceOf(getState(), pickupRmaSlice).inputs.rmaIds.value,
    });

const isSame = (one: PickupValues, other: PickupValues) =>
  (Object.keys(one) as (keyof PickupValues)[]).every((name) => (one[name] ?? '') === (other[name] ?? ''));

/** Another RMA is now the first one, so its address applies. If the user has changed the address, they are asked. */
const moveOn =
  (before: string, next: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const [old, place] = await Promise.all([findPlace(before), findPlace(next)]);
    const { inputs, countries } = sliceOf(getState(), pickupRmaSlice);
    const isFirst = () => sliceOf(getState(), pickupRmaSlice).inputs.rmaIds.value[0] === next;
    if (!place || (old && isSame(old, place)) || !isFirst()) return;
    const onYes = () => isFirst() && dispatch(types.INITIALIEZE_DATA({ countries, place }));
    const shown = Object.fromEntries(Object.entries(inputs).map(([name, { value }]) => [name, value]));
    if (old ? isSame(old, shown) : !shown.placeLabel) onYes();
    else askUser({ title: 'Commons.Warning', content: 'PickupRma.OtherAddress', values: { rma: next }, onYes });
  };

export const removeRmaFromList =
  (requestId: string): AppThunk =>
  (dispatch, getState) => {
    const { value } = sliceOf(getState(), pickupRmaSlice).inputs.rmaIds;
    const others = value.filter((id) => id !== requestId);
    const [[before], [next]] = [value, others];
    if (before === undefined || next === undefined) {
      dispatch(clearForm());
      return;
    }
    dispatch(updateInputValue('rmaIds', others));
    void dispatch(
      counted(async () => {
        await dispatch(moveOn(before, next));
        await dispatch(checkSizes(others));
      }),
    );
  };
