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
import { type PropertyName, type TicketProperties, type TicketProperty, ticketProperties } from './ticketProperties';

interface ProblemInputs extends ReportInputs {
  readonly subCategory: ReportInput<SubCategoryOption>;
}

type ProblemValues = ValuesOf<ProblemInputs>;

export interface ReportProblemState extends ReportState {
  readonly inputs: ProblemInputs;
  readonly subCategories: readonly SubCategoryOption[];
  readonly additionalProperties: TicketProperties;
}

export const LONGEST_SUMMARY = 100;

const { subject, content, attachLogs, files } = reportInputs(LONGEST_SUMMARY, true);

const initialState: ReportProblemState = {
  ...UNOPENED,
  inputs: { subject, content, attachLogs, subCategory: inputOf(NO_OPTION), files },
  subCategories: [],
  additionalProperties: ticketProperties,
};

type Offer = Pick<ReportProblemState, 'subCategories'>;

interface PropertyChange<Value = unknown> {
  readonly inputName: PropertyName;
  readonly value: Value;
}

const withProperty = (state: ReportProblemState, name: PropertyName, changes: Partial<TicketProperty>) => ({
  ...state,
  additionalProperties: {
    ...state.additionalProperties,
    [name]: { ...state.additionalProperties[name], ...changes },
  },
});

export const reportProblemSlice = createSlice({
  name: 'ReportProblem',
  initialState,
  reducers: {
    ...reportCases<ReportProblemState>(),
    FORM_UPDATE_ADDITIONAL_VALUE: (state: ReportProblemState, { payload }: PayloadAction<PropertyChange<string>>) =>
      withProperty(state, payload.inputName, { value: payload.value }),
    FORM_UPDATE_ADDITIONAL_VALIDATION_TEXT: (
      state: ReportProblemState,
      { payload }: PayloadAction<PropertyChange<string>>,
    ) => withProperty(state, payload.inputName, { errorText: payload.value }),
    FORM_UPDATE_ADDITIONAL_PROP: (
      state: ReportProblemState,
      { payload }: PayloadAction<PropertyChange & { readonly propName: 'hidden' | 'values' | 'validators' }>,
    ) => withProperty(state, payload.inputName, { [payload.propName]: payload.value }),
    INITIAL_VALUES: (
      state: ReportProblemState,
      { payload }: PayloadAction<Opening & Offer & { readonly values: ProblemValues }>,
    ): ReportProblemState => {
      const { values, ...others } = payload;
      return { ...state, ...others, inputs: withValues(initialState.inputs, values) };
    },
    /** Adds the choices when they arrive. */
    OFFER: (state: ReportProblemState, { payload }: PayloadAction<Offer>): ReportProblemState => ({
      ...state,
      ...payload,
    }),
    RESET_STATE: () => initialState,
    /** After a request was sent, keeps what it was about: so will be the next one, most likely. */
    RESET_AFTER_SEND: (state: ReportProblemState): ReportProblemState => ({
      ...state,
      openedWith: '',
      isBack: false,
      inputs: { ...state.inputs, subject, content },
    }),
  },
});
