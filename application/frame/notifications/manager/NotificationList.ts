import { NotificationStatus, type NotificationStatusName, type PushNotification } from '../types';

/**
 * What the server has listed or sent to a user since they signed in, without what only the app hears of. An entry that
 * has left the first page of the server's list stays here as it was.
 */
export class NotificationList {
  /** Whether the pages behind the first one were listed, too. */
  isWhole = false;
  private readonly all = new Map<number, PushNotification>();

  /** Answers the notifications that were in the list already. */
  add(notifications: readonly PushNotification[]): readonly PushNotification[] {
    const known = notifications.filter(({ id }) => id !== undefined && this.all.has(id));
    for (const notification of notifications) {
      const { id, isBackground } = notification;
      if (id === undefined || isBackground) continue;
      // The server may have made its list before the user read this.
      const isRead = this.all.get(id)?.status === NotificationStatus.APPROVED;
      if (!isRead) this.all.set(id, notification);
    }
    return known;
  }

  setStatus(ids: readonly number[], status: NotificationStatusName): void {
    for (const id of ids) if (this.all.has(id)) this.all.set(id, { ...this.all.get(id), status });
  }

  get unread(): readonly PushNotification[] {
    return [...this.all.values()].filter(({ status }) => status !== NotificationStatus.APPROVED);
  }
}

let list = new NotificationList();

/** The list of the present user. */
export const notificationList = (): NotificationList => list;

/** The next user begins with an empty list. */
export const forgetNotifications = (): void => {
  list = new NotificationList();
};
