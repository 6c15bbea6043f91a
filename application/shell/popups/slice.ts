import { createAction, createReducer } from '@reduxjs/toolkit';
import type { NotificationKey, PushNotification } from '../../frame/notifications/types';
import { commonDataStateTypes } from '../../frame/session/slice';

export const NAME = 'popupNotification';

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

export const types = {
  POPUP_NOTIFICATION_VISIBLE: createAction<{ visible: boolean }>('popupNotification/POPUP_NOTIFICATION_VISIBLE'),
  ADD_POPUP_NOTIFICATION: createAction<QueuedNotification>('popupNotification/ADD_POPUP_NOTIFICATION'),
  REMOVE_POPUP_NOTIFICATION: createAction<NotificationKey>('popupNotification/REMOVE_POPUP_NOTIFICATION'),
  REMOVE_ALL_POPUP_NOTIFICATIONS: createAction('popupNotification/REMOVE_ALL_POPUP_NOTIFICATIONS'),
  UPDATE_UNREAD_COUNT: createAction<{ unreadCount: number }>('popupNotification/UPDATE_UNREAD_COUNT'),
};

const initialState: PopupNotificationState = { visible: false, notifications: [], unreadCount: 0, signum: '' };

const matches =
  ({ id, eventId }: NotificationKey) =>
  (queued: QueuedNotification): boolean =>
    (id !== undefined && queued.id === id) || (eventId !== undefined && queued.eventId === eventId);

export const reducer = createReducer<PopupNotificationState>(initialState, (on) => {
  on.addCase(types.POPUP_NOTIFICATION_VISIBLE, (state, { payload: { visible } }) => ({ ...state, visible }));
  on.addCase(types.ADD_POPUP_NOTIFICATION, (state, { payload }) => ({
    ...state,
    notifications: [...state.notifications, payload],
  }));
  on.addCase(types.REMOVE_POPUP_NOTIFICATION, (state, { payload }) => {
    const index = state.notifications.findIndex(matches(payload));
    return index < 0 ? state : { ...state, notifications: state.notifications.filter((_, at) => at !== index) };
  });
  on.addCase(types.REMOVE_ALL_POPUP_NOTIFICATIONS, (state) => ({ ...state, visible: false, notifications: [] }));
  on.addCase(types.UPDATE_UNREAD_COUNT, (state, { payload: { unreadCount } }) =>
    unreadCount === state.unreadCount ? state : { ...state, unreadCount },
  );
  // The next user of the phone sees nothing of the one before.
  on.addCase(commonDataStateTypes.SET_LOGGED_USER, (state, { payload: { userData } }) => {
    const { signum } = userData;
    if (!signum || signum === state.signum) return state;
    return state.signum ? { ...initialState, signum } : { ...state, signum };
  });
});
