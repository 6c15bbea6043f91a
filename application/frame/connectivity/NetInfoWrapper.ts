import { type Connection, network } from '../../../device/network';

type Listener = (connection: Connection) => void;
let listeners: readonly Listener[] = [];
let stop: (() => void) | undefined;

export const NetInfoWrapper = {
  addEventListener: (listener: Listener): void => {
    if (!listeners.includes(listener)) listeners = [...listeners, listener];
    stop ??= network.watch((connection) => {
      for (const call of listeners) call(connection);
    });
  },
  removeEventListener: (listener: Listener): void => {
    listeners = listeners.filter((other) => other !== listener);
    if (listeners.length) return;
    stop?.();
    stop = undefined;
  },
  checkConnection: async (): Promise<boolean | null> => (await network.current()).isInternetReachable,
  getConnectionInfo: (): Promise<Connection> => network.current(),
};
