import type { Connection, FollowNetwork } from './contract';

export type { Connection } from './contract';

// A browser tells neither kind nor generation. Anything but "wifi" would bar synchronisation for good.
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
