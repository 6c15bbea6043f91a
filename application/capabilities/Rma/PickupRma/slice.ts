import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { inputActions, storeInputValidation, storeInputValue } from '../../../frame/slices/inputs';
import type { WithLoading } from '../../../frame/slices/loading';
import type { Country } from '../core/countries';
import { storeLoading } from '../core/lookup/lookupState';
import { noInputs, type PickupInputs, type PickupValues, withValues } from './inputs';

/** Whether there are parts that one person cannot carry. */
interface Sizes {
  readonly anyOversized: boolean;
  readonly anySupersized: boolean;
}

interface PickupRmaState extends WithLoading, Sizes {
  readonly inputs: PickupInputs;
  readonly countries: readonly Country[];
  /** The codes of the states of the chosen country. */
  readonly countryStates: readonly string[];
  readonly saveButtonEnable: boolean;
}

const initialState: PickupRmaState = {
  inputs: noInputs,
  countries: [],
  countryStates: [],
  saveButtonEnable: false,
  loading: 0,
  anyOversized: false,
  anySupersized: false,
};

function withInputs(state: PickupRmaState, values: PickupValues): PickupRmaState {
  const inputs = withValues(state.inputs, values);
  return { ...state, inputs, saveButtonEnable: Object.values(inputs).every(({ isValid }) => isValid) };
}

const statesOf = (countries: readonly Country[], code: string) =>
  countries.find(({ Country }) => Country === code)?.allStates ?? [];

export const pickupRmaSlice = createSlice({
  name: 'pickupRma',
  initialState,
  reducers: {
    /** Dispatched when the countries are read or a place is chosen. The place's address replaces what was typed. */
    INITIALIEZE_DATA: (
      state,
      { payload: { countries, place } }: PayloadAction<Pick<PickupRmaState, 'countries'> & { place?: PickupValues }>,
    ) => {
      const next = place ? withInputs(state, place) : state;
      return { ...next, countries, countryStates: statesOf(countries, next.inputs.country.value) };
    },
    /** Dispatched when a country is chosen. Most countries have no states, and then none is needed. */
    REFRESH_STATES: (state) => {
      const countryStates = statesOf(state.countries, state.inputs.country.value);
      return { ...withInputs(state, { state_prov: countryStates[0] }), countryStates };
    },
    FORM_UPDATE_INPUT_VALUE: storeInputValue<PickupRmaState>,
    FORM_UPDATE_INPUT_VALIDATION: storeInputValidation('saveButtonEnable')<PickupRmaState>,
    OVERSIZED_DATA: (state, { payload }: PayloadAction<Sizes>) => ({ ...state, ...payload }),
    LOADING: storeLoading<PickupRmaState>,
    RESET_STATE: () => initialState,
  },
});

const types = pickupRmaSlice.actions;
export const { changeInput, updateInputValue } = inputActions(types);
