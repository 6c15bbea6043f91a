import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WithLoading } from '../../../frame/slices/loading';
import type { RmaLinesRow } from './rows';

interface RmaLinesState extends WithLoading {
  readonly RmaLines: readonly RmaLinesRow[];
  /** The RMA to which the lines belong. */
  readonly RequestId: string;
}

const initialState: RmaLinesState = { RmaLines: [], RequestId: '', loading: 0 };

/** The lines of the RMA whose details are open. The details fill and empty this slice, and read it, too. */
export const rmaLinesSlice = createSlice({
  name: 'LinesRma',
  initialState,
  reducers: {
    RENDER_LINES: (
      state,
      { payload }: PayloadAction<{ readonly rmaLines: readonly RmaLinesRow[]; readonly requestId: string }>,
    ) => ({ ...state, RmaLines: payload.rmaLines, RequestId: payload.requestId }),
    LOADING: (state, { payload }: PayloadAction<{ result: number }>) => ({ ...state, loading: payload.result }),
    RESET_STATE: () => initialState,
  },
});
