import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WithLoading } from '../../../frame/slices/loading';
import type { RmaLineDetailsData } from './details';

interface RmaLineDetailsState extends WithLoading {
  /** `null` if the line is gone. */
  readonly Data?: RmaLineDetailsData | null;
}

const initialState: RmaLineDetailsState = { loading: 0 };

export const rmaLineDetailsSlice = createSlice({
  name: 'RmaLineView',
  initialState,
  reducers: {
    GET_RMA_LINE_DETAILS_SUCCESS: (
      state,
      { payload }: PayloadAction<{ readonly rmaLineDetails: RmaLineDetailsData | null }>,
    ) => ({ ...state, Data: payload.rmaLineDetails }),
    GET_CARRIER_STATUS_URL_SUCCESS: (
      state,
      { payload: { statusUrl: url } }: PayloadAction<{ readonly statusUrl: string }>,
    ) => (state.Data ? { ...state, Data: { ...state.Data, AWB: { ...state.Data.AWB, url } } } : state),
    loading: (state, { payload }: PayloadAction<{ readonly result: number }>) => ({
      ...state,
      loading: payload.result,
    }),
    RESET_STATE: () => initialState,
  },
});
