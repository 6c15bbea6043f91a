import { type AppThunk, sliceOf } from '../../../base/store';
import { notificationList } from '../../frame/notifications/manager/NotificationList';
import { NotificationsManagerService } from '../../frame/notifications/manager/NotificationsManagerService';
import { type NotificationKey, NotificationStatus, type PushNotification } from '../../frame/notifications/types';
import { registerUIAction, UI_ACTIONS } from '../../frame/notifications/uiActions';
import type { ServiceResponse } from '../../frame/requests/ServiceResponse';
import { popupSlice } from './slice';

const types = popupSlice.actions;

export const showPopupNotification = () => types.POPUP_NOTIFICATION_VISIBLE({ visible: true });

/** Hides the popup. The waiting ones stay, and the next notification shows them again. */
export const hidePopupNotification = () => types.POPUP_NOTIFICATION_VISIBLE({ visible: false });

export const togglePopupNotification = (): AppThunk => (dispatch, getState) => {
  dispatch(types.POPUP_NOTIFICATION_VISIBLE({ visible: !sliceOf(getState(), popupSlice).visible }));
};

export const updateUnreadCount = (count: number) => types.UPDATE_UNREAD_COUNT({ unreadCount: Math.max(0, count) });

export const increaseUnreadCount =
  (count = 1): AppThunk =>
  (dispatch, getState) => {
    dispatch(updateUnreadCount(sliceOf(getState(), popupSlice).unreadCount + count));
  };

export const decreaseUnreadCount = (count = 1): AppThunk => increaseUnreadCount(-count);

export const addPopupNotification =
  (notification: PushNotification): AppThunk =>
  (dispatch) => {
    const {
      id = Date.now(),
      eventId,
      title,
      message,
      notificationType,
      data,
      localNotification,
      isBrief,
    } = notification;
    dispatch(
      types.ADD_POPUP_NOTIFICATION({ id, eventId, title, message, notificationType, data, localNotification, isBrief }),
    );
    if (!localNotification && !notification.isCounted) dispatch(increaseUnreadCount());
  };

export const removePopupNotification = ({ id, eventId }: NotificationKey) =>
  types.REMOVE_POPUP_NOTIFICATION({ id, eventId });

export const removeAllPopupNotifications = () => types.REMOVE_ALL_POPUP_NOTIFICATIONS();

export const markNotificationsAsApproved =
  (ids: readonly number[]): AppThunk<Promise<ServiceResponse<undefined>>> =>
  async (dispatch) => {
    const response = await NotificationsManagerService.updateNotificationsStatus(ids, NotificationStatus.APPROVED);
    if (response.ok) {
      notificationList().setStatus(ids, NotificationStatus.APPROVED);
      dispatch(decreaseUnreadCount(ids.length));
    }
    return response;
  };

registerUIAction(UI_ACTIONS.SET_UNREAD_COUNT, updateUnreadCount);
registerUIAction(UI_ACTIONS.INCREASE_UNREAD_COUNT, increaseUnreadCount);
registerUIAction(UI_ACTIONS.REMOVE_PUSH_NOTIFICATION, removePopupNotification);
registerUIAction(UI_ACTIONS.HIDE_ALL_PUSH_NOTIFICATIONS, hidePopupNotification);
