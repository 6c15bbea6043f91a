import { createSlice } from '@reduxjs/toolkit';
import { type Input, inputActions, storeInputValidation, storeInputValue } from '../../../frame/slices/inputs';
import type { WithLoading } from '../../../frame/slices/loading';
import { storeLoading } from '../core/lookup/lookupState';

export type ContactInputs = Readonly<Record<'firstName' | 'lastName' | 'phone' | 'email', Input<string>>>;

interface NewContactState extends WithLoading {
  readonly inputs: ContactInputs;
  readonly saveButtonEnable: boolean;
}

const EMPTY: Input<string> = { value: '', isValid: false };

const initialState: NewContactState = {
  inputs: { firstName: EMPTY, lastName: EMPTY, phone: EMPTY, email: EMPTY },
  saveButtonEnable: false,
  loading: 0,
};

/** Keeps what was typed until the user saves or clears it, even while the form is closed. */
export const newContactSlice = createSlice({
  name: 'newContact',
  initialState,
  reducers: {
    FORM_UPDATE_INPUT_VALUE: storeInputValue<NewContactState>,
    FORM_UPDATE_INPUT_VALIDATION: storeInputValidation('saveButtonEnable')<NewContactState>,
    LOADING: storeLoading<NewContactState>,
    save: () => initialState,
    CLEAR_STATE: () => initialState,
  },
});

const types = newContactSlice.actions;
export const { changeInput } = inputActions(types);
