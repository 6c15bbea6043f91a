import { buildSettings } from '../../../base/config/buildSettings';
import type { Logger } from '../../../base/log/Logger';
import { httpFetch } from '../../../device/http';
import type { Connection, NetworkWatcher } from '../../../device/network/contract';

const TIME_LIMIT = 500;
const FRESH_FOR = 5000;

/** Whether a well-known public page answers at once. */
async function isPageReached(): Promise<boolean> {
  const request = new AbortController();
  const timeIsUp = new Promise<false>((resolve) => {
    setTimeout(() => {
      request.abort();
      resolve(false);
    }, TIME_LIMIT);
  });
  const answered = httpFetch(buildSettings.REACHABILITY_URL, { signal: request.signal, credentials: 'omit' }).then(
    ({ status }) => status === 200 || timeIsUp,
    () => false,
  );
  return Promise.race([answered, timeIsUp]);
}

/** iOS may never tell whether the internet is there. Where it does not, the app asks a public page itself. */
export function withReachabilityCheck(network: NetworkWatcher, logger: Logger): NetworkWatcher {
  let first: Promise<Connection> | undefined;
  let lastResult: boolean | undefined;
  let lastStart = 0;
  let newest = 0;

  // The platform sends the present state right after subscribing.
  const firstConnection = () => {
    if (!first) {
      let stop: (() => void) | undefined;
      first = new Promise((resolve) => {
        stop = network.watch(resolve);
      });
      void first.then(() => stop?.());
    }
    return first;
  };

  const probe = async (): Promise<boolean> => {
    if (lastResult !== undefined && Date.now() - lastStart < FRESH_FOR) return lastResult;
    lastStart = Date.now();
    logger.debug('Using iOS workaround for updating isInternetReachable');
    lastResult = await isPageReached();
    logger.info(`promise resolved: ${lastResult}`);
    return lastResult;
  };

  const checked = async (connection: Connection): Promise<Connection> => {
    const start = await firstConnection();
    const isNeeded = start.isConnected && start.isInternetReachable === null;
    if (!isNeeded || !connection.isConnected || connection.isInternetReachable) return connection;
    return { ...connection, isInternetReachable: await probe() };
  };

  return {
    current: async () => checked(await (first ? network.current() : firstConnection())),
    watch: (listener) =>
      network.watch(async (connection) => {
        newest += 1;
        const own = newest;
        const result = await checked(connection);
        // The network may have changed again while the page was asked.
        if (own === newest) listener(result);
      }),
  };
}
