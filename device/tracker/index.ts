import { createTracker } from './matomo';

export const tracker = createTracker((cookie): Record<string, string> => (cookie ? { Cookie: cookie } : {}));
