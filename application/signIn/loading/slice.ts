import { createAction, createReducer } from '@reduxjs/toolkit';

export const NAME = 'LoadingView';

export interface LoadingState {
  /** What the app is doing, in one line under the logo. */
  readonly infoText: string;
}

export const loadingTypes = {
  RESET_STATE: createAction('LoadingView/RESET_STATE'),
  UPDATE_INFO_TEXT: createAction<LoadingState>('LoadingView/UPDATE_INFO_TEXT'),
};

const initialState: LoadingState = { infoText: '' };

export const loadingViewReducer = createReducer(initialState, (on) => {
  on.addCase(loadingTypes.RESET_STATE, () => initialState);
  on.addCase(loadingTypes.UPDATE_INFO_TEXT, (_state, { payload: { infoText } }) => ({ infoText }));
});
