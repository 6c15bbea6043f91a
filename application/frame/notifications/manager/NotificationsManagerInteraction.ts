import { Logger } from '../../../../base/log/Logger';
import { countReceived } from '../push/pushListeners';
import { NotificationStatus, type PushNotification } from '../types';
import { vantorNotification } from '../vantorNotification';
import { NotificationsManagerService } from './NotificationsManagerService';

const logger = new Logger('NotificationsManagerInteraction');

/** Sets the number on the bell, and answers the notifications that came while the phone was not listening. */
export async function fetchAndDisplayNotificationsSentWnenOffline(): Promise<readonly PushNotification[]> {
  const before = countReceived();
  const { ok, payload } = await NotificationsManagerService.getNotifications();
  if (!ok || !payload) return [];
  // An event that came meanwhile is on the bell already, but may be missing in this answer.
  if (countReceived() !== before) return fetchAndDisplayNotificationsSentWnenOffline();
  const { notifications } = payload;
  vantorNotification.setUnreadCount(
    notifications.filter(({ isBackground, status }) => !isBackground && status !== NotificationStatus.APPROVED).length,
  );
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
