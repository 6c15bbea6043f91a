import { config } from '../../../base/config';
import { type AppDispatch, type AppThunk, sliceOf } from '../../../base/store';
import { removeDuplicatesBy } from '../../../base/utils/stringUtils';
import { notificationList } from '../../frame/notifications/manager/NotificationList';
import {
  MOST_AT_ONCE,
  NotificationsManagerService,
} from '../../frame/notifications/manager/NotificationsManagerService';
import { NotificationStatus, NotificationType, type PushNotification } from '../../frame/notifications/types';
import { registerUIAction, UI_ACTIONS } from '../../frame/notifications/uiActions';
import { loadingCounter } from '../../frame/slices/loading';
import * as popups from '../popups/actions';
import { popupSlice } from '../popups/slice';
import { inboxSlice } from './slice';

const types = inboxSlice.actions;

export const setScreenOpen = () => types.SET_SCREEN_OPEN();
export const clear = () => types.CLEAR();

export const { incrementLoading, decrementLoading } = loadingCounter(inboxSlice, (loading) =>
  types.UPDATE_LOADING({ loading }),
);

const TEXTS = 'PushNotificationsScreen.NotificationsManagerResponse';
const EMPTY = `${TEXTS}.ServiceResponseEmpty`;

const placeholder = (message: string, notificationType: PushNotification['notificationType']): PushNotification => ({
  id: Date.now(),
  eventId: config.pushNotifications.TARGET_ID,
  title: `${TEXTS}.Title`,
  message,
  notificationType,
  status: NotificationStatus.APPROVED,
});

/**
 * Reads the next page of notifications that the user should see. The server's list also holds those that only tell the
 * app something, often thousands in a row. So each request asks for more than the last one.
 */
async function readPage(offset: number, pageSize: number, again: () => unknown) {
  const page: PushNotification[] = [];
  let skip = offset;
  for (let take = pageSize; ; take = Math.min(2 * take, MOST_AT_ONCE)) {
    const { ok, payload } = await NotificationsManagerService.getNotifications(skip, take, again);
    if (!ok || !payload) return undefined;
    const { notifications, totalCount } = payload;
    page.push(...notifications.filter(({ isBackground }) => !isBackground));
    const isLast = !notifications.length || skip + notifications.length >= totalCount;
    // The server may send fewer than it was asked for.
    skip += isLast ? take : notifications.length;
    if (isLast || page.length >= pageSize) return { page, totalCount, skip };
  }
}

/** Loads the first page again, or the next page. */
export const fetchNotifications =
  (refresh = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = sliceOf(getState(), inboxSlice);
    if (!before.isScreenOpen) return;
    dispatch(incrementLoading());
    const { skip, take } = before.fetchParams;
    const offset = refresh ? 0 : skip;
    const again = () => dispatch(fetchNotifications(true));
    const answer = await readPage(offset, take, again);
    const { notifications: held, isScreenOpen, fetchParams } = sliceOf(getState(), inboxSlice);
    // Meanwhile the user may have left the inbox, or signed out. Then this list must not be there the next time.
    if (!isScreenOpen) return;
    dispatch(decrementLoading());
    // Meanwhile the list was loaded again, so this page no longer follows its last entry.
    if (fetchParams.skip < offset) return;
    if (answer) {
      const { page, ...place } = answer;
      const firstPage = page.length ? page : [placeholder(EMPTY, NotificationType.INFORMATION)];
      dispatch(
        types.SET_NOTIFICATIONS({
          // A new notification moves the server's pages, so this one may begin with an entry that is already shown.
          notifications: refresh ? firstPage : removeDuplicatesBy(({ id }) => id, [...held, ...page]),
          ...place,
        }),
      );
      // The user sees these in the list now, so they need not pop up any more.
      for (const { id } of page) dispatch(popups.removePopupNotification({ id }));
    } else {
      const reason = getState().commonDataState.isOfflineMode ? 'Login.NetworkError' : `${TEXTS}.ServiceResponseError`;
      const failed = placeholder(reason, NotificationType.ERROR);
      dispatch(types.SET_NOTIFICATIONS({ notifications: [failed], totalCount: 0, skip: offset }));
    }
  };

/** Marks what the user has pressed. The bell must hear of it also if they leave the inbox, which `inbox` stands for. */
export const markNotificationsAsApproved =
  (ids: readonly number[], inbox: AppDispatch): AppThunk<Promise<void>> =>
  async (dispatch) => {
    inbox(incrementLoading());
    const { ok } = await dispatch(popups.markNotificationsAsApproved(ids));
    inbox(decrementLoading());
    if (ok) await inbox(fetchNotifications(true));
  };

/** Leaves the inbox at once, and then marks every notification as read, also those that the user did not press. */
export const markAllNotificationsAsApproved = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  // A sign-out has closed it, so what is unread now may belong to the next user.
  if (!sliceOf(getState(), inboxSlice).isScreenOpen) return false;
  // Empty the list before the requests: the user may come back before the server answers.
  dispatch(clear());
  if (!sliceOf(getState(), popupSlice).unreadCount) return false;
  const list = notificationList();
  const { ok, payload } = await NotificationsManagerService.getNotifications();
  if (!ok || !payload) return false;
  const unread = payload.notifications.filter(({ status }) => status !== NotificationStatus.APPROVED);
  const ids = [...new Set([...unread, ...list.unread].flatMap(({ id }) => id ?? []))];
  return ids.length ? (await dispatch(popups.markNotificationsAsApproved(ids))).ok : false;
};

/** Adds a notification to the open inbox. Otherwise, and for the app's own notices, it pops up over the screen. */
export const showPushNotification =
  (notification: PushNotification): AppThunk =>
  (dispatch, getState) => {
    const { isScreenOpen, notifications, totalCount, fetchParams } = sliceOf(getState(), inboxSlice);
    if (isScreenOpen && !notification.localNotification) {
      if (notification.id && !notification.isCounted) dispatch(popups.increaseUnreadCount());
      if (notification.id && notifications.some(({ id }) => id === notification.id)) return;
      dispatch(
        types.SET_NOTIFICATIONS({
          notifications: [notification, ...notifications.filter(({ message }) => message !== EMPTY)],
          totalCount: totalCount + 1,
          skip: fetchParams.skip + 1,
        }),
      );
    } else {
      dispatch(popups.addPopupNotification(notification));
      dispatch(popups.showPopupNotification());
    }
  };

registerUIAction(UI_ACTIONS.SHOW_PUSH_NOTIFICATION, showPushNotification);
