import { config } from '../../../base/config';
import { type AppThunk, sliceOf } from '../../../base/store';
import { removeDuplicatesBy } from '../../../base/utils/stringUtils';
import { NotificationsManagerService } from '../../frame/notifications/manager/NotificationsManagerService';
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

const MOST_AT_ONCE = 960;

/**
 * The next entries that the user is meant to see, as many as a page holds if there are so many.
 * The server's list also holds what it told the app alone, often by the thousand: each look further takes in more.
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
    // The server may give fewer than it was asked for.
    skip += isLast ? take : notifications.length;
    if (isLast || page.length >= pageSize) return { page, totalCount, skip };
  }
}

/** Loads the first page anew, or the next one behind those held. */
export const fetchNotifications =
  (refresh = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(incrementLoading());
    const { skip, take } = sliceOf(getState(), inboxSlice).fetchParams;
    const offset = refresh ? 0 : skip;
    const again = () => dispatch(fetchNotifications(true));
    const answer = await readPage(offset, take, again);
    const { notifications: held, isScreenOpen, fetchParams } = sliceOf(getState(), inboxSlice);
    // Whoever left the inbox meanwhile, and perhaps signed out, must not find this list there the next time.
    if (!isScreenOpen) return;
    dispatch(decrementLoading());
    // The list was loaded anew meanwhile, and this page no longer follows what it holds.
    if (fetchParams.skip < offset) return;
    if (answer) {
      const { page, ...place } = answer;
      const firstPage = page.length ? page : [placeholder(EMPTY, NotificationType.INFORMATION)];
      dispatch(
        types.SET_NOTIFICATIONS({
          // A notification that arrived meanwhile moves the server's pages on, so the next one may begin with a known entry.
          notifications: refresh ? firstPage : removeDuplicatesBy(({ id }) => id, [...held, ...page]),
          ...place,
        }),
      );
      // The user has it before them now: over the list, or after it, it would be in the way.
      for (const { id } of page) dispatch(popups.removePopupNotification({ id }));
    } else {
      const reason = getState().commonDataState.isOfflineMode ? 'Login.NetworkError' : `${TEXTS}.ServiceResponseError`;
      const failed = placeholder(reason, NotificationType.ERROR);
      dispatch(types.SET_NOTIFICATIONS({ notifications: [failed], totalCount: 0, skip: offset }));
    }
  };

export const markNotificationsAsApproved =
  (ids: readonly number[]): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    dispatch(incrementLoading());
    const { ok } = await dispatch(popups.markNotificationsAsApproved(ids));
    dispatch(decrementLoading());
    return ok;
  };

/** Leaves the inbox: it closes at once, and what the user did not press counts as read all the same. */
export const markAllNotificationsAsApproved = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  // Closed by a sign-out: what is unread now may be the next user's.
  if (!sliceOf(getState(), inboxSlice).isScreenOpen) return false;
  // Before the requests: the user may be back before they are answered.
  dispatch(clear());
  if (!sliceOf(getState(), popupSlice).unreadCount) return false;
  const { ok, payload } = await NotificationsManagerService.getNotifications();
  if (!ok || !payload) return false;
  const unread = payload.notifications.filter(({ status }) => status !== NotificationStatus.APPROVED);
  const ids = unread.flatMap(({ id }) => id ?? []);
  return ids.length ? (await dispatch(popups.markNotificationsAsApproved(ids))).ok : false;
};

/** Into the open inbox, or else over whatever the user looks at. The app's own notices always pop up. */
export const showPushNotification =
  (notification: PushNotification): AppThunk =>
  (dispatch, getState) => {
    const { isScreenOpen, notifications, totalCount, fetchParams } = sliceOf(getState(), inboxSlice);
    if (isScreenOpen && !notification.localNotification) {
      if (notification.id) dispatch(popups.increaseUnreadCount());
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
