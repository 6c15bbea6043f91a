import { NotificationType, type NotificationTypeName } from './types';
import { perform } from './uiActions';

const PRIORITIES: readonly (NotificationTypeName | undefined)[] = [
  NotificationType.INFORMATION,
  NotificationType.SUCCESS,
  NotificationType.WARNING,
  NotificationType.ERROR,
];
const priority = (type?: string) => Math.max(0, PRIORITIES.indexOf(type as NotificationTypeName));

/** Whether the notice that is shown matters more than the next one. */
export const isPriorityNotificationSet = (current?: string, next?: string): boolean =>
  priority(current) > priority(next);

let hiding: ReturnType<typeof setTimeout> | undefined;

const hide = () => perform('hideHeaderNotification');

const show =
  (type: NotificationTypeName) =>
  (text: string, timeToHide?: number, force = false): void => {
    // This notice was not shown, because a more important one is. Its timer must not hide that one.
    if (perform('showHeaderNotification', text, type, force, Boolean(timeToHide) || undefined) === false) return;
    clearTimeout(hiding);
    hiding = timeToHide ? setTimeout(hide, timeToHide) : undefined;
  };

/** The one banner under the header. The call that last changed it decides how long it stays. */
export const vantorHeaderNotification = {
  showSuccess: show(NotificationType.SUCCESS),
  showWarn: show(NotificationType.WARNING),
  showError: show(NotificationType.ERROR),
  hide: () => hide(),
};
