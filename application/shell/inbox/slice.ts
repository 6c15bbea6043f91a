import { createAction, createReducer } from '@reduxjs/toolkit';
import type { PushNotification } from '../../frame/notifications/types';
import { commonDataStateTypes } from '../../frame/session/slice';

export const NAME = 'pushNotificationsScreen';

export interface InboxState {
  /** Requests in flight. */
  readonly loading: number;
  readonly notifications: readonly PushNotification[];
  /** How many the server holds. */
  readonly totalCount: number;
  readonly fetchParams: { readonly skip: number; readonly take: number };
  readonly isScreenOpen: boolean;
}

export const types = {
  SET_SCREEN_OPEN: createAction('pushNotificationsScreen/SET_SCREEN_OPEN'),
  UPDATE_LOADING: createAction<{ loading: number }>('pushNotificationsScreen/UPDATE_LOADING'),
  SET_NOTIFICATIONS: createAction<Pick<InboxState, 'notifications' | 'totalCount'> & { readonly skip: number }>(
    'pushNotificationsScreen/SET_NOTIFICATIONS',
  ),
  CLEAR: createAction('pushNotificationsScreen/CLEAR'),
};

const initialState: InboxState = {
  loading: 0,
  notifications: [],
  totalCount: 0,
  fetchParams: { skip: 0, take: 15 },
  isScreenOpen: false,
};

export const reducer = createReducer<InboxState>(initialState, (on) => {
  on.addCase(types.SET_SCREEN_OPEN, (state) => ({ ...state, isScreenOpen: true }));
  on.addCase(types.UPDATE_LOADING, (state, { payload: { loading } }) => ({ ...state, loading }));
  on.addCase(types.SET_NOTIFICATIONS, (state, { payload: { notifications, totalCount, skip } }) => ({
    ...state,
    notifications,
    totalCount,
    fetchParams: { ...state.fetchParams, skip },
  }));
  on.addCase(types.CLEAR, () => initialState);
  // The screen itself stays below the sign-in screen until the next user is in.
  on.addCase(commonDataStateTypes.RESET_AFTER_LOGOUT, () => initialState);
});
