import { createTracker } from './matomo';

export const tracker = createTracker(() => ({}));
