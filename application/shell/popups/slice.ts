import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { NotificationKey, PushNotification } from '../../frame/notifications/types';
import { commonDataStateTypes } from '../../frame/session/slice';

export type QueuedNotification = Pick<
  PushNotification,
  'eventId' | 'title' | 'message' | 'notificationType' | 'data' | 'localNotification'
> & { readonly id: number };

export interface PopupNotificationState {
  /** The overlay may show the first of the queue. */
  readonly visible: boolean;
  /** Oldest first. */
  readonly notifications: readonly QueuedNotification[];
  /** The server's notifications that the user has not read; the number on the bell. */
  readonly unreadCount: number;
  /** Whose notifications these are. */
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
    // The next user of the phone sees nothing of the one before.
    on.addCase(commonDataStateTypes.SET_LOGGED_USER, (state, { payload: { userData } }) => {
      const { signum } = userData;
      if (!signum || signum === state.signum) return state;
      return state.signum ? { ...initialState, signum } : { ...state, signum };
    });
  },
});
