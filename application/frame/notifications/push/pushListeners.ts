import type { PushNotification } from '../types';

export type ReceiveHandler = (payload: unknown) => PushNotification;
export type PressAction = (notification: PushNotification) => unknown;

interface Listener {
  readonly eventId: string;
  readonly handler: ReceiveHandler;
  readonly onPressAction: PressAction;
}

let listeners: readonly Listener[] = [];

const listenersOf = (id?: string) => listeners.filter(({ eventId }) => eventId === id);

export const addListener = (eventId: string, handler: ReceiveHandler, onPressAction: PressAction) => {
  listeners = [...listeners, { eventId, handler, onPressAction }];
};

export const removeListeners = (id: string) => {
  listeners = listeners.filter(({ eventId }) => eventId !== id);
};

export const performListenners = (id: string, payload: unknown): readonly PushNotification[] =>
  listenersOf(id).map(({ handler }) => handler(payload));

/** Runs what the listeners of an event do when the user presses one of its notifications. */
export const performOnPressActions = (id: string | undefined, notification: PushNotification): readonly unknown[] =>
  listenersOf(id).map(({ onPressAction }) => onPressAction(notification));
