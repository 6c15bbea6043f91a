import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { NO_OPTION, type SubCategoryOption } from '../reportForm/options';
import {
  inputOf,
  type Opening,
  type ReportInput,
  type ReportInputs,
  type ReportState,
  reportCases,
  reportInputs,
  UNOPENED,
  type ValuesOf,
  withValues,
} from '../reportForm/state';

interface FeedbackInputs extends ReportInputs {
  readonly capability: ReportInput<SubCategoryOption>;
  readonly customer: ReportInput<string>;
}

export type FeedbackValues = ValuesOf<FeedbackInputs>;

export interface FeedbackState extends ReportState {
  readonly inputs: FeedbackInputs;
  readonly capabilities: readonly SubCategoryOption[];
  readonly customers: readonly string[];
}

export const LONGEST_SUBJECT = 256;

const { subject, content, attachLogs, files } = reportInputs(LONGEST_SUBJECT, false);

const initialState: FeedbackState = {
  ...UNOPENED,
  // They are checked in this order.
  inputs: { subject, content, attachLogs, capability: inputOf(NO_OPTION), customer: inputOf(''), files },
  capabilities: [],
  customers: [],
};

type Offers = Pick<FeedbackState, 'capabilities' | 'customers'>;

export const feedbackSlice = createSlice({
  name: 'Feedback',
  initialState,
  reducers: {
    ...reportCases<FeedbackState>(),
    INITIAL_VALUES: (
      state,
      { payload }: PayloadAction<Opening & Offers & { readonly values: FeedbackValues }>,
    ): FeedbackState => {
      const { values, ...others } = payload;
      return { ...state, ...others, inputs: withValues(initialState.inputs, values) };
    },
    /** Adds the choices as they arrive. */
    OFFER: (state, { payload }: PayloadAction<Partial<Offers>>) => ({ ...state, ...payload }),
    RESET_STATE: () => initialState,
    /** After a report was sent, keeps what it was about: so will be the next one, most likely. */
    RESET_AND_LOAD_CAPABILITIES: (state): FeedbackState => {
      const { capability, customer } = state.inputs;
      return {
        ...state,
        loading: 0,
        openedWith: '',
        isBack: false,
        inputs: { ...initialState.inputs, capability, customer },
      };
    },
  },
});
