import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type Input, inputActions, storeInputValidation, storeInputValue } from '../../../frame/slices/inputs';
import type { WithLoading } from '../../../frame/slices/loading';
import { storeLoading } from '../core/lookup/lookupState';

type Text = Input<string>;

export type AddressInputs = {
  readonly customerName: Text;
  readonly siteType: Text;
  readonly address: Text;
  readonly secondAddress: Text;
  readonly postalCode: Text;
  readonly city: Text;
  /** The value is the country's code, the label its name. */
  readonly country: Text & { readonly label: string };
  readonly state: Text;
};

interface NewShipToState extends WithLoading {
  readonly inputs: AddressInputs;
  /** The codes of the country's states. */
  readonly countryStates: readonly string[];
  readonly saveButtonEnable: boolean;
}

const EMPTY: Text = { value: '', isValid: false };

const initialState: NewShipToState = {
  inputs: {
    customerName: EMPTY,
    siteType: { value: 'SHIP_TO', isValid: true },
    address: EMPTY,
    secondAddress: EMPTY,
    postalCode: EMPTY,
    city: EMPTY,
    country: { ...EMPTY, label: '' },
    state: EMPTY,
  },
  countryStates: [],
  saveButtonEnable: false,
  loading: 0,
};

interface KnownOfPlace extends Pick<NewShipToState, 'countryStates'> {
  readonly inputs: Pick<AddressInputs, 'customerName' | 'country' | 'state'>;
}

export const newShipToSlice = createSlice({
  name: 'newShipTo',
  initialState,
  reducers: {
    FORM_UPDATE_INPUT_VALUE: storeInputValue<NewShipToState>,
    FORM_UPDATE_INPUT_VALIDATION: storeInputValidation('saveButtonEnable')<NewShipToState>,
    FETCH_COUNTRIES_FROM_DB: (state, { payload }: PayloadAction<KnownOfPlace>) => ({
      ...state,
      ...payload,
      inputs: { ...state.inputs, ...payload.inputs },
      saveButtonEnable: false,
    }),
    LOADING: storeLoading<NewShipToState>,
    save: () => initialState,
    /** The country stays, since the user cannot choose it. */
    CLEAR_STATE: ({ inputs: { country, state }, countryStates }) => ({
      ...initialState,
      inputs: { ...initialState.inputs, country, state },
      countryStates,
    }),
  },
});

const types = newShipToSlice.actions;
export const { changeInput } = inputActions(types);
