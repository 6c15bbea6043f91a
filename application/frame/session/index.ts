import * as actions from './actions';
import { navigateIfNotCurrent, phisicalBackButtonAction } from './backButton';
import { commonDataStateReducer, NAME } from './slice';

export const commonDataStateActions = { ...actions, navigateIfNotCurrent, phisicalBackButtonAction };

export const commonDataState = { NAME, reducer: commonDataStateReducer, actions: commonDataStateActions } as const;

export { commonDataStateReducer, commonDataStateTypes, log } from './slice';
