import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { NotificationKey, PushNotification } from '../../frame/notifications/types';
import { commonDataStateTypes } from '../../frame/session/slice';

export type QueuedNotification = Pick<
  PushNotification,
  'eventId' | 'title' | 'message' | 'notificationType' | 'data' | 'localNotification' | 'isBrief'
> & { readonly id: number };

export interface PopupNotificationState {
  /** Whether the first of the waiting notifications may be shown. */
  readonly visible: boolean;
  /** Oldest first. */
  readonly notifications: readonly QueuedNotification[];
  /** How many of the server's notifications the user has not read. The bell shows this number. */
  readonly unreadCount: number;
  /** The user whom these notifications are for. */
  readonly signum: string;
}

const initialState: PopupNotificationState = { visible: false, notifications: [], unreadCount: 0, signum: '' };

const matches =
  ({ id, eventId }: NotificationKey) =>
  (queued: QueuedNotification): boolean =>
    (id !== undefined && queued.id === id) || (eventId !== undefined && queued.eventId === eventId);

export const popupSlice = createSlice({
  name: 'popupNotification',
  initialState,
  reducers: {
    POPUP_NOTIFICATION_VISIBLE: (state, { payload }: PayloadAction<{ visible: boolean }>) => ({ ...state, ...payload }),
    ADD_POPUP_NOTIFICATION: (state, { payload }: PayloadAction<QueuedNotification>) => ({
      ...state,
      notifications: [...state.notifications, payload],
    }),
    REMOVE_POPUP_NOTIFICATION: (state, { payload }: PayloadAction<NotificationKey>) => {
      const index = state.notifications.findIndex(matches(payload));
      return index < 0 ? state : { ...state, notifications: state.notifications.filter((_, at) => at !== index) };
    },
    REMOVE_ALL_POPUP_NOTIFICATIONS: (state) => ({ ...state, visible: false, notifications: [] }),
    UPDATE_UNREAD_COUNT: (state, { payload: { unreadCount } }: PayloadAction<{ unreadCount: number }>) =>
      unreadCount === state.unreadCount ? state : { ...state, unreadCount },
  },
  extraReducers: (on) => {
    // A new user must not see the notifications of the last one.
    on.addCase(commonDataStateTypes.SET_LOGGED_USER, (state, { payload: { userData } }) => {
      const { signum } = userData;
      if (!signum || signum === state.signum) return state;
      return state.signum ? { ...initialState, signum } : { ...state, signum };
    });
  },
});
