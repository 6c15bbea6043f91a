import type { Connection, FollowNetwork } from './contract';

export type { Connection } from './contract';

// A browser does not tell the kind of its network. Anything but "wifi" would prevent synchronisation for good.
const connection = (): Connection => ({
  type: navigator.onLine ? 'wifi' : 'none',
  isConnected: navigator.onLine,
  isInternetReachable: navigator.onLine,
  details: null,
});

export const followNetwork: FollowNetwork = () => ({
  current: async () => connection(),
  watch: (listener) => {
    const changed = () => listener(connection());
    window.addEventListener('online', changed);
    window.addEventListener('offline', changed);
    queueMicrotask(changed);
    return () => {
      window.removeEventListener('online', changed);
      window.removeEventListener('offline', changed);
    };
  },
});
