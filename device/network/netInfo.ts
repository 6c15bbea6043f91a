import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { appState } from '../appState';
import type { Connection, FollowNetwork, NetworkWatcher } from './contract';

/** The loading screen waits no longer than this. A slower network is reported when it has answered. */
const PATIENCE = 5000;

/**
 * Neither an iPhone with an eSIM nor Android behind a VPN tells the generation of its network. It may be a slow one, but
 * whoever has set no limit wants their data on it. A cable is as good as Wi-Fi, which iPhones call it, too.
 */
function kindOf({ type, details }: NetInfoState): Pick<Connection, 'type' | 'details'> {
  if (type === 'ethernet') return { type: 'wifi', details: null };
  // What carries these is most likely a phone.
  if (type === 'vpn' || type === 'bluetooth') return { type: 'cellular', details: { cellularGeneration: '2g' } };
  if (type !== 'cellular') return { type, details: null };
  return { type, details: { cellularGeneration: details.cellularGeneration ?? '2g' } };
}

/** Android says "not reachable" until it has looked. */
const hasLooked = ({ type, isInternetReachable }: NetInfoState) => type !== 'unknown' || isInternetReachable === true;

const connection = (state: NetInfoState): Connection => ({
  ...kindOf(state),
  isConnected: state.isConnected,
  isInternetReachable: hasLooked(state) ? state.isInternetReachable : null,
});

const isKnown = ({ isInternetReachable }: Connection) => typeof isInternetReachable === 'boolean';

/** Until the first look after the user's return. On an iPhone it may fail on a connection from before (netinfo 326). */
let isJustBack = false;

const watch: NetworkWatcher['watch'] = (listener) => {
  let told = '';
  return NetInfo.addEventListener((state) => {
    // An unfinished look is no news: the app stays as offline or online as it was.
    if (typeof state.isInternetReachable !== 'boolean') return;
    if (isJustBack && state.isConnected) {
      isJustBack = false;
      if (!state.isInternetReachable) return void NetInfo.refresh();
    }
    const next = connection(state);
    const text = JSON.stringify(next);
    if (text === told) return;
    told = text;
    listener(next);
  });
};

async function current(): Promise<Connection> {
  const first = connection(await NetInfo.fetch());
  if (isKnown(first)) return first;
  let stop = () => {};
  const known = new Promise<Connection>((resolve) => {
    const timer = setTimeout(resolve, PATIENCE, first);
    const stopWatching = NetInfo.addEventListener((state) => {
      const next = connection(state);
      if (isKnown(next)) resolve(next);
    });
    stop = () => {
      clearTimeout(timer);
      stopWatching();
    };
  });
  return known.finally(stop);
}

/**
 * An offline app looks again every few seconds. But an iPhone's timers go by its clock: if the user has set that back,
 * the next look may be days away.
 */
async function lookOnReturn(): Promise<void> {
  isJustBack = true;
  if ((await NetInfo.fetch()).isInternetReachable === false) await NetInfo.refresh();
}

export const followNetwork: FollowNetwork = (page) => {
  NetInfo.configure({ reachabilityUrl: page, reachabilityTest: async ({ status }) => status === 200 });
  appState.watch((state) => {
    if (state === 'active') void lookOnReturn();
  });
  return { current, watch };
};
