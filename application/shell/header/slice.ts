import { createAction, createReducer } from '@reduxjs/toolkit';
import { NotificationType, type NotificationTypeName } from '../../frame/notifications/types';

export const NAME = 'headerNotification';

export interface HeaderNotificationState {
  /** Empty while there is nothing to say. */
  readonly text: string;
  readonly type: NotificationTypeName;
}

export const UPDATE_HEADER_NOTIFICATION = createAction<HeaderNotificationState>(
  'headerNotification/UPDATE_HEADER_NOTIFICATION',
);

export const initialState: HeaderNotificationState = { text: '', type: NotificationType.SUCCESS };

export const reducer = createReducer(initialState, (on) => {
  on.addCase(UPDATE_HEADER_NOTIFICATION, (_state, { payload: { text, type } }) => ({ text, type }));
});
