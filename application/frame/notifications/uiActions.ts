import type { UnknownAction } from '@reduxjs/toolkit';
import { getStore } from '../../../base/holders/storeHolder';
import type { AppThunk } from '../../../base/store';
import type { NotificationKey, NotificationTypeName, PushNotification } from './types';

/** What the shell draws for the frame. It registers a callback for each: the frame need not know the shell. */
export const UI_ACTIONS = {
  SHOW_PUSH_NOTIFICATION: 'showPushNotification',
  REMOVE_PUSH_NOTIFICATION: 'removePushNotification',
  HIDE_ALL_PUSH_NOTIFICATIONS: 'hideAllPushNotifications',
  SHOW_HEADER_NOTIFICATION: 'showHeaderNotification',
  HIDE_HEADER_NOTIFICATION: 'hideHeaderNotification',
  SET_UNREAD_COUNT: 'setUnreadCount',
  INCREASE_UNREAD_COUNT: 'increaseUnreadCount',
} as const;

type StoreAction = UnknownAction | AppThunk<unknown>;

export interface UIActions {
  showPushNotification(notification: PushNotification): StoreAction;
  removePushNotification(key: NotificationKey): StoreAction;
  hideAllPushNotifications(): StoreAction;
  /** Dispatching the action answers `false` if a more important notice stays in place. */
  showHeaderNotification(text: string, type: NotificationTypeName, force?: boolean, isBrief?: boolean): StoreAction;
  hideHeaderNotification(): StoreAction;
  setUnreadCount(count: number): StoreAction;
  increaseUnreadCount(count?: number): StoreAction;
}

const registered: Partial<UIActions> = {};

/** The callback makes a store action, which `perform` dispatches. */
export function registerUIAction<Name extends keyof UIActions>(name: Name, callback: UIActions[Name]): void {
  if (name && callback) registered[name] = callback;
}

/** Dispatches the action that the shell has registered and answers its result. Without one it does nothing. */
export function perform<Name extends keyof UIActions>(name: Name, ...values: Parameters<UIActions[Name]>): unknown {
  const callback = registered[name] as ((...values: unknown[]) => StoreAction) | undefined;
  const action = callback?.(...values);
  return action && getStore()?.dispatch(action);
}
