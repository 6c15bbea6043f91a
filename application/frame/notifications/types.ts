export const NotificationType = {
  INFORMATION: 'information',
  SUCCESS: 'success',
  WARNING: 'warning',
  ERROR: 'error',
} as const;
export type NotificationTypeName = (typeof NotificationType)[keyof typeof NotificationType];

/** What the notifications manager calls the stages of a notification. */
export const NotificationStatus = { SENT: 'Sent', DELIVERED: 'Delivered', APPROVED: 'Approved' } as const;
export type NotificationStatusName = (typeof NotificationStatus)[keyof typeof NotificationStatus];

export interface PushNotification {
  readonly id?: number;
  /** Names the event that the notification belongs to. Its listeners hear of it, and act when the user presses it. */
  readonly eventId?: string;
  readonly title?: string;
  readonly message?: string;
  notificationType?: NotificationTypeName;
  readonly status?: NotificationStatusName;
  readonly createdDttm?: string;
  /** Only the app hears of it: the user never sees it. */
  readonly isBackground?: boolean;
  /** The app itself made it, and the server does not know it. */
  localNotification?: boolean;
  /** It goes by itself after a while. */
  readonly isBrief?: boolean;
  /** The number on the bell includes it already: the server had listed it before the hub delivered it. */
  isCounted?: boolean;
  readonly data?: unknown;
}

export type NotificationKey = Pick<PushNotification, 'id' | 'eventId'>;
