import { Platform } from 'react-native';
import { createTracker } from './matomo';

/** iOS joins this header to its own cookies by a comma, and the gateway then knows none of them. It has the newest. */
const headersFor = (cookie: string | undefined): Record<string, string> =>
  cookie && Platform.OS !== 'ios' ? { Cookie: cookie } : {};

export const tracker = createTracker(headersFor);
