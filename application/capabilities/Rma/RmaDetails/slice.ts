import { createAction, createSlice } from '@reduxjs/toolkit';
import type { WithLoading } from '../../../frame/slices/loading';
import type { RmaStatus } from '../core/RmaStatus';
import { noDetails, type RmaDetailsData } from './details';

interface RmaDetailsState extends WithLoading {
  /** Why the RMA cannot be shown. */
  readonly errors: readonly string[];
  readonly Data: RmaDetailsData;
}

const initialState: RmaDetailsState = { loading: 0, errors: [], Data: noDetails };

const NAME = 'DetailsRma';

export const types = {
  RESET_STATE: createAction(`${NAME}+"RESET_STATE`),
  /** Dispatched when the user saves a pick-up of this RMA. */
  PICK_UP_REQUEST: createAction(`${NAME}+"PICK_UP_REQUEST`),
  GET_RMA_DETAILS_SUCCESS: createAction<Pick<RmaDetailsState, 'Data'>>(`${NAME}+"GET_RMA_DETAILS_SUCCESS`),
  UPDATE_REQUEST_STATUS: createAction<{ readonly Status: string; readonly RmaStatusObject: RmaStatus }>(
    `${NAME}+"UPDATE_REQUEST_STATUS`,
  ),
  LOADING: createAction<{ readonly result: number }>(`${NAME}+"LOADING`),
  ERROR: createAction<{ readonly result: readonly string[] }>(`${NAME}+"ERROR`),
};

export const rmaDetailsSlice = createSlice({
  name: NAME,
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder.addCase(types.RESET_STATE, () => initialState);
    builder.addCase(types.PICK_UP_REQUEST, (state) => ({ ...state }));
    builder.addCase(types.GET_RMA_DETAILS_SUCCESS, (state, { payload }) => ({ ...state, Data: payload.Data }));
    builder.addCase(types.UPDATE_REQUEST_STATUS, (state, { payload: { Status, RmaStatusObject } }) => ({
      ...state,
      Data: { ...state.Data, Status: { ...state.Data.Status, value: Status }, RmaStatusObject },
    }));
    builder.addCase(types.LOADING, (state, { payload }) => ({ ...state, loading: payload.result }));
    builder.addCase(types.ERROR, (state, { payload }) => ({ ...state, errors: payload.result }));
  },
});
