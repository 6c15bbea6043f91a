import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type Input, storeInputValidation, storeInputValue } from '../../../frame/slices/inputs';
import type { WithLoading } from '../../../frame/slices/loading';
import { COLLECTION, type Collection } from '../core/constants';
import type { OfferedCustomers } from '../core/customers/offered';

interface RequestState extends WithLoading, Partial<OfferedCustomers> {
  readonly inputs: {
    /** The id of the customer. */
    readonly customer: Input<string | undefined>;
    readonly eNode: Input<readonly string[]>;
    readonly chooseOnDemandReport: Input<Collection>;
  };
  readonly submitEnabled: boolean;
  /** The customers could not be loaded. */
  readonly hasFailed: boolean;
}

const initialState: RequestState = {
  inputs: {
    customer: { value: undefined, isValid: true },
    eNode: { value: [], isValid: false },
    chooseOnDemandReport: { value: COLLECTION.CPRI, isValid: true },
  },
  submitEnabled: false,
  hasFailed: false,
  loading: 0,
};

export const requestOnDemandSlice = createSlice({
  name: 'requestOnDemandReport',
  initialState,
  reducers: {
    FORM_UPDATE_INPUT_VALUE: storeInputValue<RequestState>,
    FORM_UPDATE_INPUT_VALIDATION: storeInputValidation('submitEnabled')<RequestState>,
    INITALIZE_CUSTOMERS: (state, { payload }: PayloadAction<OfferedCustomers>) => ({
      ...state,
      ...payload,
      hasFailed: false,
    }),
    LOADING: (state, { payload: loading }: PayloadAction<number>) => ({ ...state, loading }),
    error: (state) => ({ ...state, hasFailed: true }),
    /** Empties the form. Actions that are running still count. */
    CLEAR_FORM: ({ loading }) => ({ ...initialState, loading }),
    RESET_STATE: () => initialState,
  },
});
