import { Logger } from '../../../base/log/Logger';
import { SettingsService } from '../../../base/settings';
import { type NotificationKey, NotificationType, type PushNotification } from './types';
import { perform } from './uiActions';

const logger = new Logger('VantorNotification');

let ownIds = 0;
/** Below 0, where the server never numbers. */
const nextOwnId = () => {
  ownIds -= 1;
  return ownIds;
};

const removeNotification = ({ id, eventId }: NotificationKey) => perform('removePushNotification', { id, eventId });

/** Shows a notification in the app; `timeToHide` is in milliseconds, and 0 leaves it to the user. */
function showNotification(notification: PushNotification, timeToHide = 0, localNotification = true): void {
  if (!SettingsService.getEnableNotifications()) {
    logger.debug('All notifications are disabled.');
    return;
  }
  notification.notificationType ||= NotificationType.INFORMATION;
  notification.localNotification = localNotification;
  // With an id of its own the timer takes away this notice, not a newer one of the same event.
  const id = notification.id ?? (localNotification || timeToHide > 0 ? nextOwnId() : undefined);
  perform('showPushNotification', { ...notification, id });
  if (timeToHide > 0) setTimeout(() => removeNotification({ id }), timeToHide);
}

/** Popups and inbox entries, and the number on the bell. */
export const vantorNotification = {
  showNotification,
  removeNotification,
  hideAllNotifications: () => perform('hideAllPushNotifications'),
  setUnreadCount: (count: number) => perform('setUnreadCount', count),
  increaseUnreadCount: (count?: number) => perform('increaseUnreadCount', count),
};
