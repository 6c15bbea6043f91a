import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

export interface LoadingState {
  /** What the app is doing, in one line under the logo. */
  readonly infoText: string;
}

const initialState: LoadingState = { infoText: '' };

export const loadingSlice = createSlice({
  name: 'LoadingView',
  initialState,
  reducers: {
    RESET_STATE: () => initialState,
    UPDATE_INFO_TEXT: (_state, { payload }: PayloadAction<LoadingState>) => payload,
  },
});
