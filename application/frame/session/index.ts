import * as actions from './actions';
import { navigateIfNotCurrent, phisicalBackButtonAction } from './backButton';
import { sessionSlice } from './slice';

export const commonDataStateActions = { ...actions, navigateIfNotCurrent, phisicalBackButtonAction };

export const commonDataState = {
  NAME: sessionSlice.name,
  reducer: sessionSlice.reducer,
  actions: commonDataStateActions,
} as const;

export { commonDataStateTypes, log } from './slice';
