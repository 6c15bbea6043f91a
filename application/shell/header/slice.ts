import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { NotificationType, type NotificationTypeName } from '../../frame/notifications/types';

export interface HeaderNotificationState {
  /** Empty while there is no notice. */
  readonly text: string;
  readonly type: NotificationTypeName;
  /** The notice hides by itself. */
  readonly isBrief?: boolean;
}

export const initialState: HeaderNotificationState = { text: '', type: NotificationType.SUCCESS };

export const headerSlice = createSlice({
  name: 'headerNotification',
  initialState,
  reducers: {
    UPDATE_HEADER_NOTIFICATION: (_state, { payload }: PayloadAction<HeaderNotificationState>) => payload,
  },
});
