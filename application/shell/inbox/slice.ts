import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { PushNotification } from '../../frame/notifications/types';
import { commonDataStateTypes } from '../../frame/session/slice';
import type { WithLoading } from '../../frame/slices/loading';

export interface InboxState extends WithLoading {
  readonly notifications: readonly PushNotification[];
  /** How many the server has. */
  readonly totalCount: number;
  readonly fetchParams: { readonly skip: number; readonly take: number };
  readonly isScreenOpen: boolean;
}

type NotificationsRead = Pick<InboxState, 'notifications' | 'totalCount'> & { readonly skip: number };

const initialState: InboxState = {
  loading: 0,
  notifications: [],
  totalCount: 0,
  fetchParams: { skip: 0, take: 15 },
  isScreenOpen: false,
};

export const inboxSlice = createSlice({
  name: 'pushNotificationsScreen',
  initialState,
  reducers: {
    SET_SCREEN_OPEN: (state) => ({ ...state, isScreenOpen: true }),
    UPDATE_LOADING: (state, { payload }: PayloadAction<WithLoading>) => ({ ...state, ...payload }),
    SET_NOTIFICATIONS: (state, { payload: { skip, ...read } }: PayloadAction<NotificationsRead>) => ({
      ...state,
      ...read,
      fetchParams: { ...state.fetchParams, skip },
    }),
    CLEAR: () => initialState,
  },
  extraReducers: (on) => {
    // Empty the list now: the screen stays open below the sign-in screen until the next user is in.
    on.addCase(commonDataStateTypes.RESET_AFTER_LOGOUT, () => initialState);
  },
});
