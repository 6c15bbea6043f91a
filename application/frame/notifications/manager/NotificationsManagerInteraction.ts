import { Logger } from '../../../../base/log/Logger';
import { NotificationStatus, type PushNotification } from '../types';
import { vantorNotification } from '../vantorNotification';
import { notificationList } from './NotificationList';
import { MOST_AT_ONCE, NotificationsManagerService } from './NotificationsManagerService';

const logger = new Logger('NotificationsManagerInteraction');

/**
 * Lists what the server has for the user. It only sends a page unless it is asked for more, and the newest entries are
 * often all for the app alone. So the rest is asked for once after each sign-in.
 */
async function listNotifications(): Promise<readonly PushNotification[] | undefined> {
  const list = notificationList();
  const { payload } = await NotificationsManagerService.getNotifications();
  if (!payload) return undefined;
  const { notifications, totalCount } = payload;
  const isPart = !list.isWhole && notifications.length < totalCount;
  const rest = isPart
    ? await NotificationsManagerService.getNotifications(notifications.length, MOST_AT_ONCE)
    : undefined;
  // The user may have signed out meanwhile.
  if (list !== notificationList()) return undefined;
  const all = [...notifications, ...(rest?.payload?.notifications ?? [])];
  list.add(all);
  list.isWhole ||= !isPart || rest?.ok === true;
  return all;
}

/** Sets the number on the bell, and answers the notifications that came while the phone was not listening. */
export async function fetchAndDisplayNotificationsSentWnenOffline(): Promise<readonly PushNotification[]> {
  const notifications = await listNotifications();
  if (!notifications) return [];
  vantorNotification.setUnreadCount(notificationList().unread.length);
  return notifications.filter(({ status }) => status === NotificationStatus.SENT);
}

export async function markNotificationsAsDelivered(notifications: readonly PushNotification[]): Promise<boolean> {
  const ids = notifications.map(({ id }) => id).filter((id) => id !== undefined && id !== null);
  if (!ids.length) return true;
  const { ok } = await NotificationsManagerService.updateNotificationsStatus(ids, NotificationStatus.DELIVERED);
  if (ok) logger.debug('Notifications marked as delivered');
  else logger.warn('Unable to confirm notifications delivery');
  return ok;
}
