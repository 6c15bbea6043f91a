import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import type { Connection, FollowNetwork, NetworkWatcher } from './contract';

/** The loading screen waits no longer than this. A slower network is reported when it has answered. */
const PATIENCE = 5000;

const connection = (state: NetInfoState): Connection => ({
  type: state.type,
  isConnected: state.isConnected,
  isInternetReachable: state.isInternetReachable,
  details: state.type === 'cellular' ? { cellularGeneration: state.details.cellularGeneration } : null,
});

const watch: NetworkWatcher['watch'] = (listener) => NetInfo.addEventListener((state) => listener(connection(state)));

const isKnown = ({ isInternetReachable }: Connection) => typeof isInternetReachable === 'boolean';

async function current(): Promise<Connection> {
  const first = connection(await NetInfo.fetch());
  if (isKnown(first)) return first;
  let stop = () => {};
  const known = new Promise<Connection>((resolve) => {
    const timer = setTimeout(resolve, PATIENCE, first);
    const stopWatching = watch((next) => {
      if (isKnown(next)) resolve(next);
    });
    stop = () => {
      clearTimeout(timer);
      stopWatching();
    };
  });
  return known.finally(stop);
}

export const followNetwork: FollowNetwork = (page) => {
  NetInfo.configure({ reachabilityUrl: page, reachabilityTest: async ({ status }) => status === 200 });
  return { current, watch };
};
