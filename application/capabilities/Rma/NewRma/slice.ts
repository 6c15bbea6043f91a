import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type Input, storeInputValidation, storeInputValue } from '../../../frame/slices/inputs';
import type { WithLoading } from '../../../frame/slices/loading';
import type { RmaLine } from '../NewRmaLine/RmaLine';

interface HeaderInput<Value = string> extends Input<Value> {
  readonly editable?: boolean;
  readonly isVisible?: boolean;
}

/** The header of the RMA that is being ordered. Ids are kept as texts; a label is what the user reads in their place. */
interface HeaderInputs {
  readonly placeId: HeaderInput;
  readonly placeLabel: HeaderInput;
  readonly shipTo: HeaderInput;
  readonly shipToLabel: HeaderInput;
  readonly poRequired: HeaderInput<boolean | ''>;
  readonly po: HeaderInput;
  readonly customerRef: HeaderInput;
  /** "-1" stands for the signed-in user. */
  readonly contact: HeaderInput;
  readonly contactLabel: HeaderInput;
  readonly notaFiscal: HeaderInput;
  readonly problemDescription: HeaderInput;
  readonly notificationText: HeaderInput;
  /** The place wants the questions about a fault answered. */
  readonly sfnEnabled: HeaderInput<boolean>;
  readonly requiredDescriptionCharactersCount: HeaderInput<string | number | undefined>;
  readonly [name: string]: HeaderInput<unknown>;
}

export interface NewRmaState extends WithLoading {
  readonly inputs: HeaderInputs;
  readonly rmaLines: readonly RmaLine[];
  readonly lowestRevisionSearchEnabled: boolean;
  readonly authorizeLinesButtonEnable: boolean;
}

const empty = (isValid: boolean): HeaderInput => ({ value: '', isValid });

const initialState: NewRmaState = {
  inputs: {
    placeId: empty(false),
    placeLabel: empty(false),
    shipTo: empty(false),
    shipToLabel: empty(false),
    poRequired: { value: '', isValid: true },
    po: { ...empty(false), editable: true },
    customerRef: empty(true),
    contact: empty(false),
    contactLabel: empty(false),
    notaFiscal: { ...empty(true), isVisible: false },
    problemDescription: empty(true),
    notificationText: empty(true),
    sfnEnabled: { value: false, isValid: true },
    requiredDescriptionCharactersCount: { value: 0, isValid: true },
  },
  rmaLines: [],
  lowestRevisionSearchEnabled: false,
  loading: 0,
  authorizeLinesButtonEnable: false,
};

/** The RMA that is being ordered. The searches and the line forms of the way there read it too. */
export const newRmaSlice = createSlice({
  name: 'newRma',
  initialState,
  reducers: {
    save: () => initialState,
    CLEAR_STATE: () => initialState,
    FORM_UPDATE_INPUT_VALUE: storeInputValue<NewRmaState>,
    FORM_UPDATE_INPUT_VALIDATION: storeInputValidation('authorizeLinesButtonEnable')<NewRmaState>,
    LOADING: (state, { payload }: PayloadAction<{ result: number }>) => ({ ...state, loading: payload.result }),
    BACK_FROM_LINES_VIEW: (state, { payload }: PayloadAction<Pick<NewRmaState, 'rmaLines'>>) => ({
      ...state,
      ...payload,
    }),
  },
});
