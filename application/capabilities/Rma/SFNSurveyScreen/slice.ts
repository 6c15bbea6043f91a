import { createSlice } from '@reduxjs/toolkit';
import { type Input, inputActions, storeInputValidation, storeInputValue } from '../../../frame/slices/inputs';

const unanswered: Input<string> = { value: '', isValid: false };

const noInputs = {
  siteVisitReason: unanswered,
  siteVisitReasonText: unanswered,
  faultCategory: unanswered,
  faultCategoryText: unanswered,
  doaOutOfBoxFailure: unanswered,
  faultRemainsAfterPowerOffOn: unanswered,
  troubleShootingGuidelinesAvaible: unanswered,
  multipleReplacement: unanswered,
  powerSupplyProblem: unanswered,
  faultDescriptionFreetext: unanswered,
} as const;

export type SurveyInputName = keyof typeof noInputs;

interface SFNSurveyState {
  readonly inputs: { readonly [name in SurveyInputName]: Input<string> };
  readonly saveButtonEnable: boolean;
}

const initialState: SFNSurveyState = { inputs: noInputs, saveButtonEnable: false };

export const sfnSurveySlice = createSlice({
  name: 'SFNSurveyScreen',
  initialState,
  reducers: {
    FORM_UPDATE_INPUT_VALUE: storeInputValue<SFNSurveyState>,
    FORM_UPDATE_INPUT_VALIDATION: storeInputValidation('saveButtonEnable')<SFNSurveyState>,
    RESET_STATE: () => initialState,
  },
});

export const { changeInput, updateInputValue } = inputActions(sfnSurveySlice.actions);
