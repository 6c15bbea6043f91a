import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type Input, inputActions, storeInputValue, storeInputVerdict } from '../../../frame/slices/inputs';
import type { WithLoading } from '../../../frame/slices/loading';
import { storeLoading } from '../core/lookup/lookupState';
import { type AnswerInputs, type AnswerName, noAnswers } from '../FaultSurvey/answers';
import { noCodes, type SurveyCodes } from '../FaultSurvey/codes';

export type LineEditInputs = AnswerInputs & {
  readonly SerialId: Input<string>;
  /** The returned unit still works. */
  readonly UsablePart: Input<boolean>;
  readonly fillInSFNSurvey: Input<boolean>;
};

interface LineEditState extends SurveyCodes, WithLoading {
  readonly inputs: LineEditInputs;
}

const initialState: LineEditState = {
  inputs: {
    SerialId: { value: '', isValid: true },
    UsablePart: { value: false, isValid: true },
    fillInSFNSurvey: { value: false, isValid: true },
    ...noAnswers,
  },
  ...noCodes,
  loading: 0,
};

export const rmaLineEditSlice = createSlice({
  name: 'rmaLineEdit',
  initialState,
  reducers: {
    FORM_UPDATE_INPUT_VALUE: storeInputValue<LineEditState>,
    FORM_UPDATE_INPUT_VALIDATION: storeInputVerdict<LineEditState>,
    FORM_UPDATE_INPUT_VISIBLE: (
      state,
      { payload: { inputName, boolean } }: PayloadAction<{ inputName: AnswerName; boolean: boolean }>,
    ) => ({
      ...state,
      inputs: { ...state.inputs, [inputName]: { ...state.inputs[inputName], isVisible: boolean } },
    }),
    FORM_UPDATE_SFN_CODES: (state, { payload }: PayloadAction<SurveyCodes>) => ({ ...state, ...payload }),
    CLEAR_SFN_DATA: (state) => ({ ...state, inputs: { ...state.inputs, ...noAnswers } }),
    GO_ON: (state, { payload }: PayloadAction<LineEditInputs>) => ({ ...state, inputs: payload }),
    LOADING: storeLoading<LineEditState>,
    RESET_STATE: () => initialState,
  },
});

export const { changeInput } = inputActions(rmaLineEditSlice.actions);
