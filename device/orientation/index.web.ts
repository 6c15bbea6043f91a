import type { Orientation } from './contract';

// A browser's window has the shape that its user gives it.
export const orientation: Orientation = { lockToPortrait: async () => undefined, unlock: async () => undefined };
