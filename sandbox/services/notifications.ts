import type { World } from '../world';

export interface PushEvent {
  /** The hub's method name, such as "DatabaseSyncData". */
  readonly eventId: string;
  readonly title?: string;
  readonly message?: string;
  readonly notificationType?: string;
  /** A background event reaches the app without a popup. */
  readonly isBackground?: boolean;
  readonly data?: unknown;
}

/** Stores the notification for one person, or for everybody, and sends it to their phones. */
export function sendNotification(_world: World, _to: string | 'everybody', _event: PushEvent): void {
  throw new Error('The hub is not there yet');
}
