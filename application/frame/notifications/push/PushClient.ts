import type { HubConnection } from '@microsoft/signalr';
import { config } from '../../../../base/config';
import { Logger } from '../../../../base/log/Logger';
import { SettingsService } from '../../../../base/settings';
import { callIfFunc } from '../../../../base/utils/CallbackUtil';
import { forgetNotifications, notificationList } from '../manager/NotificationList';
import {
  fetchAndDisplayNotificationsSentWnenOffline,
  markNotificationsAsDelivered,
} from '../manager/NotificationsManagerInteraction';
import type { PushNotification } from '../types';
import { vantorNotification } from '../vantorNotification';
import { addEvent, deregisterAllEvents, registerAllEvents, removeEvent } from './hubEvents';
import { addListener, type PressAction, performListenners, removeListeners } from './pushListeners';
import { getSignalRClient, isConnected } from './SignalRClient';

const logger = new Logger('PushClient');

const RECONNECT_AFTER = 5000;

/** The one connection, and the one that is being made. Signing out forgets both. */
let connection: HubConnection | undefined;
let building: Promise<HubConnection> | undefined;

const hubHandler = (eventId: string) => (payload: unknown) => {
  const received = performListenners(eventId, payload);
  void markNotificationsAsDelivered(received.slice(0, 1));
  return received;
};

function bind(eventId: string, handler: (payload: unknown) => unknown): boolean {
  if (!connection) return false;
  connection.on(eventId, (payload) => {
    handler(payload);
  });
  logger.debug(`Listener for ${eventId} registered`);
  return true;
}

function unbind(eventId: string): boolean {
  connection?.off(eventId);
  return true;
}

/**
 * Events without a popup tell the app that something has changed on the server. The app may have missed some, also
 * before its first connection: the server answers a sign-in before the hub is there. Each event is now heard once.
 */
function hearMissedEvents(missed: readonly PushNotification[]): void {
  const events = new Map(missed.filter(({ isBackground }) => isBackground).map((event) => [event.eventId, event]));
  for (const [eventId, event] of events) if (eventId) performListenners(eventId, event);
}

async function confirmMissedNotifications(): Promise<void> {
  const missed = await fetchAndDisplayNotificationsSentWnenOffline();
  hearMissedEvents(missed);
  await markNotificationsAsDelivered(missed);
}

async function start(client: HubConnection, isNew = false): Promise<void> {
  if (client.state !== 'Disconnected') return;
  // This comes first: the hub may send an event together with its greeting.
  registerAllEvents(hubHandler, bind, unbind);
  try {
    await client.start();
  } catch (error) {
    logger.warn(error);
    if (client !== connection) return;
    // The hub refuses an old key, which a phone with a slow clock still takes for good. A new connection gets a new one.
    connection = undefined;
    if (!isNew) await registerPushClient();
    return;
  }
  if (client === connection) void confirmMissedNotifications();
}

function handleClose(error?: Error): void {
  if (error) logger.warn(error);
  const client = connection;
  if (!client || isConnected(client)) return;
  logger.info('Reconnecting SignalR client');
  setTimeout(() => {
    if (client === connection) void start(client);
  }, RECONNECT_AFTER);
}

async function build(): Promise<void> {
  const own = getSignalRClient(config);
  building = own;
  try {
    const client = await own;
    // The user may have signed out while the connection was made.
    if (building !== own) return;
    connection = client;
    client.onclose(handleClose);
  } catch (error) {
    logger.error(error);
  } finally {
    if (building === own) building = undefined;
  }
}

/** Messages reach the app without a permission of the platform, so there is nothing to ask. */
const requestPermissions = async () => true;

async function registerPushClient(): Promise<void> {
  if (!(await requestPermissions())) return;
  if (!SettingsService.getEnableNotifications()) {
    logger.info('All notifications are disabled in settings.');
    return;
  }
  if (building) return;
  const isNew = !connection;
  if (isNew) await build();
  if (connection) await start(connection, isNew);
}

function reconnectPushClient(): void {
  if (connection) handleClose();
  else void registerPushClient();
}

function deregisterPushClient(): void {
  forgetNotifications();
  building = undefined;
  const client = connection;
  if (!client) return;
  deregisterAllEvents(unbind);
  connection = undefined;
  client.stop().catch((error) => logger.warn(error));
}

function parse(payload: unknown): PushNotification {
  if (typeof payload !== 'string') return (payload ?? {}) as PushNotification;
  try {
    return JSON.parse(payload) ?? {};
  } catch (error) {
    logger.warn(error);
    return {};
  }
}

type ReceiveAction = (notification: PushNotification) => unknown;

/** Listens to one event of the hub. Earlier listeners are removed, unless `replace` is false. */
function registerPushListener(
  eventId: string,
  onPressAction: PressAction = () => {},
  onReceive: ReceiveAction = () => {},
  replace = true,
): void {
  if (replace) removeListeners(eventId);
  addEvent(eventId, hubHandler, bind);
  const receive = (payload: unknown) => {
    logger.debug(`Handler executed for ${eventId}`);
    const notification = parse(payload);
    notification.isCounted = notificationList().add([notification]).length > 0;
    if (!notification.isBackground) vantorNotification.showNotification(notification, 0, false);
    callIfFunc(onReceive, notification);
    return notification;
  };
  addListener(eventId, receive, onPressAction);
}

function deregisterPushListener(eventId: string): void {
  removeListeners(eventId);
  removeEvent(eventId, unbind);
}

export const pushClient = {
  registerPushClient,
  reconnectPushClient,
  deregisterPushClient,
  registerPushListener,
  deregisterPushListener,
  requestPermissions,
};
