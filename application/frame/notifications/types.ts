export const NotificationType = {
  INFORMATION: 'information',
  SUCCESS: 'success',
  WARNING: 'warning',
  ERROR: 'error',
} as const;
export type NotificationTypeName = (typeof NotificationType)[keyof typeof NotificationType];

/** How far a notification got, in the words of the notifications manager. */
export const NotificationStatus = { SENT: 'Sent', DELIVERED: 'Delivered', APPROVED: 'Approved' } as const;
export type NotificationStatusName = (typeof NotificationStatus)[keyof typeof NotificationStatus];

export interface PushNotification {
  readonly id?: number;
  /** Names the listeners that a notification is for, and the actions run when the user presses it. */
  readonly eventId?: string;
  readonly title?: string;
  readonly message?: string;
  notificationType?: NotificationTypeName;
  readonly status?: NotificationStatusName;
  readonly createdDttm?: string;
  /** For the app alone: never shown. */
  readonly isBackground?: boolean;
  /** Raised by the app itself, so that the server knows nothing of it. */
  localNotification?: boolean;
  readonly data?: unknown;
}

export type NotificationKey = Pick<PushNotification, 'id' | 'eventId'>;
