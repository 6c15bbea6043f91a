import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type Input, storeInputValidation, storeInputValue } from '../../../frame/slices/inputs';
import type { WithLoading } from '../../../frame/slices/loading';
import type { Contact } from '../createRma/rows';
import type { RmaLine } from '../NewRmaLine/RmaLine';

interface HeaderInput<Value = string> extends Input<Value> {
  readonly editable?: boolean;
  readonly isVisible?: boolean;
}

/** The header of the RMA that is being ordered. Ids are kept as texts; the user reads their labels instead. */
export type HeaderInputs = {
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
  /** The person, if the user has chosen a contact. */
  readonly contactPerson: HeaderInput<Contact | undefined>;
  readonly notaFiscal: HeaderInput;
  readonly problemDescription: HeaderInput;
  readonly notificationText: HeaderInput;
  /** The place wants answers to the questions about a fault. */
  readonly sfnEnabled: HeaderInput<boolean>;
  readonly requiredDescriptionCharactersCount: HeaderInput<string | number | undefined>;
};

/** An RMA that the user has begun and not ordered yet. */
export interface UnfinishedRma {
  readonly inputs: HeaderInputs;
  readonly rmaLines: readonly RmaLine[];
}

export interface NewRmaState extends UnfinishedRma, WithLoading {
  /** The name under which the RMA is kept until it is ordered. Empty until the form is filled. */
  readonly keptAs: string;
  /** What the form was filled with. The RMA is begun once it differs from this. */
  readonly filled?: UnfinishedRma;
  readonly lowestRevisionSearchEnabled: boolean;
  readonly authorizeLinesButtonEnable: boolean;
}

export type HeaderName = keyof HeaderInputs;

/** What is known of the header of an RMA that is ordered again. */
export type KnownHeader = { readonly [name in keyof HeaderInputs]?: HeaderInputs[name]['value'] | null };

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
    contactPerson: { value: undefined, isValid: true },
    notaFiscal: { ...empty(true), isVisible: false },
    problemDescription: empty(true),
    notificationText: empty(true),
    sfnEnabled: { value: false, isValid: true },
    requiredDescriptionCharactersCount: { value: 0, isValid: true },
  },
  rmaLines: [],
  keptAs: '',
  lowestRevisionSearchEnabled: false,
  loading: 0,
  authorizeLinesButtonEnable: false,
};

const isKnown = (value: unknown) => value !== undefined && value !== null && value !== '';

function withKnown(inputs: HeaderInputs, header: KnownHeader): HeaderInputs {
  const known = Object.entries(header).filter(([, value]) => isKnown(value));
  const taken = known.map(([name, value]) => [name, { ...inputs[name as HeaderName], value, isValid: true }]);
  return { ...inputs, ...Object.fromEntries(taken) };
}

const withInput = (state: NewRmaState, name: HeaderName, changes: Partial<HeaderInput>): NewRmaState => ({
  ...state,
  inputs: { ...state.inputs, [name]: { ...state.inputs[name], ...changes } },
});

const takeLines = (state: NewRmaState, { payload }: PayloadAction<Pick<NewRmaState, 'rmaLines'>>): NewRmaState => ({
  ...state,
  rmaLines: payload.rmaLines,
});

/** The RMA that is being ordered. The searches and the forms of its lines read it, too. */
export const newRmaSlice = createSlice({
  name: 'newRma',
  initialState,
  reducers: {
    save: () => initialState,
    CLEAR_STATE: () => initialState,
    FORM_UPDATE_INPUT_VALUE: storeInputValue<NewRmaState>,
    FORM_UPDATE_INPUT_VALIDATION: storeInputValidation('authorizeLinesButtonEnable')<NewRmaState>,
    FORM_UPDATE_INPUT_VISIBLE: (
      state,
      { payload: { inputName, isVisible } }: PayloadAction<{ inputName: HeaderName; isVisible: boolean }>,
    ) => withInput(state, inputName, { isVisible }),
    SET_INPUT_EDITABLE: (
      state,
      { payload: { inputName, editable } }: PayloadAction<{ inputName: HeaderName; editable: boolean }>,
    ) => withInput(state, inputName, { editable }),
    ADD_FIRST_LINE: takeLines,
    /** Dispatched after each change in the list of lines. */
    BACK_FROM_LINES_VIEW: takeLines,
    CLEAR_RMA_LINES_LIST: (state) => ({ ...state, rmaLines: [] }),
    LOAD_BASE_REQUEST: (
      state,
      { payload }: PayloadAction<{ newRequest: KnownHeader; newRequestRmaLines: readonly RmaLine[] }>,
    ) => ({
      ...state,
      inputs: withKnown(state.inputs, payload.newRequest),
      rmaLines: payload.newRequestRmaLines,
    }),
    FILLED: ({ filled, ...state }, { payload }: PayloadAction<Pick<NewRmaState, 'keptAs'>>) => ({
      ...state,
      ...payload,
      filled: { inputs: state.inputs, rmaLines: state.rmaLines },
    }),
    GO_ON: (state, { payload }: PayloadAction<UnfinishedRma & Pick<NewRmaState, 'keptAs'>>) => ({
      ...state,
      ...payload,
      inputs: { ...state.inputs, ...payload.inputs },
    }),
    SET_LOWEST_REVISION_SEARCH_ENABLED: (state, { payload }: PayloadAction<boolean>) => ({
      ...state,
      lowestRevisionSearchEnabled: payload,
    }),
    LOADING: (state, { payload }: PayloadAction<{ result: number }>) => ({ ...state, loading: payload.result }),
  },
});
