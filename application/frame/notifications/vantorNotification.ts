import { Logger } from '../../../base/log/Logger';
import { SettingsService } from '../../../base/settings';
import { type NotificationKey, NotificationType, type PushNotification } from './types';
import { perform } from './uiActions';

const logger = new Logger('VantorNotification');

let ownIds = 0;
/** Negative, since the server's ids never are. */
const nextOwnId = () => {
  ownIds -= 1;
  return ownIds;
};

const removeNotification = ({ id, eventId }: NotificationKey) => perform('removePushNotification', { id, eventId });

/** Shows a notification in the app. It goes after `timeToHide` milliseconds, or with 0 when the user puts it away. */
function showNotification(notification: PushNotification, timeToHide = 0, localNotification = true): void {
  if (!SettingsService.getEnableNotifications()) {
    logger.debug('All notifications are disabled.');
    return;
  }
  notification.notificationType ||= NotificationType.INFORMATION;
  notification.localNotification = localNotification;
  // The id lets the timer remove this very notice, and not a newer one of the same event.
  const id = notification.id ?? (localNotification || timeToHide > 0 ? nextOwnId() : undefined);
  perform('showPushNotification', { ...notification, id, isBrief: timeToHide > 0 });
  if (timeToHide > 0) setTimeout(() => removeNotification({ id }), timeToHide);
}

/** Popups, the entries of the inbox, and the number on the bell. */
export const vantorNotification = {
  showNotification,
  removeNotification,
  hideAllNotifications: () => perform('hideAllPushNotifications'),
  setUnreadCount: (count: number) => perform('setUnreadCount', count),
  increaseUnreadCount: (count?: number) => perform('increaseUnreadCount', count),
};
