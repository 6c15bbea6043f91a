import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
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

/** The answers of a survey that was filled in before. */
export type SurveyRecord = { readonly [name in SurveyInputName]: string | number };

interface SFNSurveyState {
  readonly inputs: { readonly [name in SurveyInputName]: Input<string | number> };
  /** The survey with which the form was last filled. */
  readonly editItem?: SurveyRecord;
  readonly saveButtonEnable: boolean;
}

const initialState: SFNSurveyState = { inputs: noInputs, saveButtonEnable: false };

export const sfnSurveySlice = createSlice({
  name: 'SFNSurveyScreen',
  initialState,
  reducers: {
    FORM_UPDATE_INPUT_VALUE: storeInputValue<SFNSurveyState>,
    FORM_UPDATE_INPUT_VALIDATION: storeInputValidation('saveButtonEnable')<SFNSurveyState>,
    /** The answers were right when they were given, so they are not checked. */
    FILL_FORM_BY_DATA: (state, { payload: { editItem } }: PayloadAction<{ readonly editItem: SurveyRecord }>) => ({
      ...state,
      inputs: Object.fromEntries(
        Object.keys(noInputs).map((name) => [name, { value: editItem[name as SurveyInputName], isValid: true }]),
      ) as SFNSurveyState['inputs'],
      editItem,
      saveButtonEnable: true,
    }),
    RESET_STATE: () => initialState,
  },
});

export const { changeInput, updateInputValue } = inputActions(sfnSurveySlice.actions);
