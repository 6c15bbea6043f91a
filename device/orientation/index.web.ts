import type { Orientation } from './contract';

// A page has no say in how its window is turned.
export const orientation: Orientation = { unlockAll: () => {}, lockPortrait: () => {} };
