import type { Orientation } from './contract';

// A browser's window has the shape that its user gives it.
const nothing = async () => undefined;

export const orientation: Orientation = { lockToPortrait: nothing, lockToLandscape: nothing, unlock: nothing };
