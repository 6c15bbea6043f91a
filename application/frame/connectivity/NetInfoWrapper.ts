import { buildSettings } from '../../../base/config/buildSettings';
import { Logger } from '../../../base/log/Logger';
import { callIfFunc } from '../../../base/utils/CallbackUtil';
import { type Connection, followNetwork } from '../../../device/network';

const logger = new Logger('NetInfoWrapper');

const network = followNetwork(buildSettings.REACHABILITY_URL);

type Listener = (connection: Connection) => void;

let listeners: readonly Listener[] = [];
let stopWatching: (() => void) | undefined;

function logConnection(method: string, connection: Connection): void {
  if (logger.isLevelEnabled('debug')) logger.debug(`method: ${method}, data: ${JSON.stringify(connection)}`);
}

function tellListeners(connection: Connection): void {
  if (!listeners.length) return;
  logConnection('_singularEventHandler', connection);
  for (const listener of listeners) callIfFunc(listener, connection);
}

function addEventListener(listener: Listener): void {
  if (!listeners.includes(listener)) listeners = [...listeners, listener];
  stopWatching ??= network.watch(tellListeners);
}

function removeEventListener(listener: Listener): void {
  listeners = listeners.filter((other) => other !== listener);
  if (listeners.length) return;
  stopWatching?.();
  stopWatching = undefined;
}

async function getConnectionInfo(): Promise<Connection> {
  const connection = await network.current();
  logConnection('getConnectionInfo', connection);
  return connection;
}

const checkConnection = async (): Promise<boolean | null> => (await getConnectionInfo()).isInternetReachable;

/** The whole app learns of the network from here, through one subscription. */
export const NetInfoWrapper = { addEventListener, removeEventListener, checkConnection, getConnectionInfo };
