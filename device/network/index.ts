import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import type { Connection, NetworkWatcher } from './contract';

export type { Connection } from './contract';

const connection = (state: NetInfoState): Connection => ({
  type: state.type,
  isConnected: state.isConnected,
  isInternetReachable: state.isInternetReachable,
  details: state.type === 'cellular' ? { cellularGeneration: state.details.cellularGeneration } : null,
});

export const network: NetworkWatcher = {
  current: async () => connection(await NetInfo.fetch()),
  watch: (listener) => NetInfo.addEventListener((state) => listener(connection(state))),
};
