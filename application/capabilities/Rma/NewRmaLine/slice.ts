import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { inputActions, storeInputValue, storeInputVerdict } from '../../../frame/slices/inputs';
import type { WithLoading } from '../../../frame/slices/loading';
import type { SavedLoggedUser } from '../../../signIn/storedUser';
import { type AnswerName, noAnswers } from '../FaultSurvey/answers';
import { noCodes, type SurveyCodes } from '../FaultSurvey/codes';
import type { PartValues } from '../PartSearch/parts';
import { withPart } from './chosenPart';
import { type LineInputs, type LineValues, noInputs, valid, withValues } from './inputs';
import { inputsOf } from './lines';
import type { RmaLine } from './RmaLine';

export interface NewRmaLineState extends SurveyCodes, WithLoading {
  readonly inputs: LineInputs;
  /** The texts for delivery times depend on the user's region. */
  readonly userData: SavedLoggedUser;
}

type CheckBox = 'nextBusinessDay' | 'overnightExpedite' | 'fillInSFNSurvey';

const initialState: NewRmaLineState = { inputs: noInputs, userData: {}, ...noCodes, loading: 0 };

const withInputs = (state: NewRmaLineState, inputs: Partial<LineInputs>): NewRmaLineState => ({
  ...state,
  inputs: { ...state.inputs, ...inputs },
});

export const newRmaLineSlice = createSlice({
  name: 'newRmaLine',
  initialState,
  reducers: {
    delivery_method_press: (state, { payload }: PayloadAction<{ inputName: CheckBox }>): NewRmaLineState => {
      const isOn = !state.inputs[payload.inputName].value;
      const next = withInputs(state, { [payload.inputName]: valid(isOn) });
      if (payload.inputName !== 'nextBusinessDay') return next;
      const isUsual = isOn === state.inputs.enableNbdByDefault.value;
      return withInputs(next, { nextBusinessDayReason: { value: '', isValid: isUsual } });
    },
    FORM_UPDATE_INPUT_VALUE: storeInputValue<NewRmaLineState>,
    FORM_UPDATE_INPUT_VALIDATION: storeInputVerdict<NewRmaLineState>,
    FORM_UPDATE_INPUT_VISIBLE: (
      state,
      { payload: { inputName, boolean } }: PayloadAction<{ inputName: AnswerName; boolean: boolean }>,
    ) => withInputs(state, { [inputName]: { ...state.inputs[inputName], isVisible: boolean } }),
    PART_CHOSEN: (state, { payload }: PayloadAction<PartValues>) => withInputs(state, withPart(state.inputs, payload)),
    LOOKED_UP: (state, { payload }: PayloadAction<Partial<LineValues>>) =>
      withInputs(state, withValues(state.inputs, payload)),
    FILL_FORM_BY_DATA: (state, { payload }: PayloadAction<{ editItem: RmaLine }>) =>
      withInputs(state, inputsOf(payload.editItem)),
    GO_ON: (state, { payload }: PayloadAction<LineInputs>) => withInputs(state, payload),
    CLEAR_FORM: (state) => withInputs(state, noInputs),
    CLEAR_SFN_DATA: (state) => withInputs(state, noAnswers),
    UDPATE_SFN_CODES: (state, { payload }: PayloadAction<SurveyCodes>) => ({ ...state, ...payload }),
    LOADING: (state, { payload }: PayloadAction<{ result: number }>) => ({ ...state, loading: payload.result }),
    GET_USER_DATA: (state, { payload }: PayloadAction<Pick<NewRmaLineState, 'userData'>>) => ({ ...state, ...payload }),
  },
});

export const { changeInput, updateInputValidation } = inputActions(newRmaLineSlice.actions);
