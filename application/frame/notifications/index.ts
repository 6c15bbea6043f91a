import { vantorToast } from '../../../base/utils/vantorToast';
import { pushClient } from './push/PushClient';
import { NotificationType } from './types';
import { registerUIAction, UI_ACTIONS } from './uiActions';
import { isPriorityNotificationSet, vantorHeaderNotification } from './vantorHeaderNotification';
import { vantorNotification } from './vantorNotification';

/** Every way to tell the user something. */
export const notificationServices = {
  pushClient,
  vantorToast,
  vantorNotification,
  vantorHeaderNotification,
  NotificationType,
  isPriorityNotificationSet,
  registerUIAction,
  UI_ACTIONS,
};

export { NotificationsManagerService, type NotificationsPage } from './manager/NotificationsManagerService';
export { performOnPressActions } from './push/pushListeners';
export {
  type NotificationKey,
  NotificationStatus,
  type NotificationStatusName,
  NotificationType,
  type NotificationTypeName,
  type PushNotification,
} from './types';
export { registerUIAction, UI_ACTIONS } from './uiActions';
export { isPriorityNotificationSet } from './vantorHeaderNotification';
