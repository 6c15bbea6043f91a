import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RmaLine } from '../NewRmaLine/RmaLine';

interface NewRmaLinesState {
  readonly RmaLines: readonly RmaLine[];
  /** How many parts there are on all lines. */
  readonly totalQuantity: number;
  /** An order is under way. */
  readonly isBussy: boolean;
}

const initialState: NewRmaLinesState = { RmaLines: [], totalQuantity: 0, isBussy: false };

const NAME = 'NewRmaLinesView';

type Total = Pick<NewRmaLinesState, 'totalQuantity'>;

const SAVE = createAction(`${NAME}+"SAVE`);
const LINE_DELETE = createAction<Total & { readonly item: RmaLine }>(`${NAME}+"LINE_DELETE`);

/** The lines of the RMA that is being ordered. The form of the RMA holds the same ones. */
export const newRmaLinesSlice = createSlice({
  name: NAME,
  initialState,
  reducers: {
    RENDER_LINES: (state, { payload }: PayloadAction<Total & { readonly rmaLines: readonly RmaLine[] }>) => ({
      ...state,
      RmaLines: payload.rmaLines,
      totalQuantity: payload.totalQuantity,
    }),
    ADD_RMA_LINE: (state, { payload }: PayloadAction<Total & { readonly rmaLine: RmaLine }>) => ({
      ...state,
      RmaLines: [...state.RmaLines, payload.rmaLine],
      totalQuantity: payload.totalQuantity,
    }),
    EDIT_RMA_LINE: (state, { payload }: PayloadAction<Total & Pick<NewRmaLinesState, 'RmaLines'>>) => ({
      ...state,
      ...payload,
    }),
    SET_BUSSY: (state, { payload }: PayloadAction<Pick<NewRmaLinesState, 'isBussy'>>) => ({ ...state, ...payload }),
  },
  extraReducers: (builder) => {
    builder.addCase(SAVE, () => initialState);
    builder.addCase(LINE_DELETE, (state, { payload: { item, totalQuantity } }) => ({
      ...state,
      RmaLines: state.RmaLines.filter(({ Id }) => Id !== item.Id),
      totalQuantity,
    }));
  },
});

export const types = { ...newRmaLinesSlice.actions, SAVE, LINE_DELETE };
