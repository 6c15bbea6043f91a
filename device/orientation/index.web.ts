import type { Orientation } from './contract';

// The user decides on the shape of a browser's window.
const nothing = async () => undefined;

export const orientation: Orientation = { lockToPortrait: nothing, lockToLandscape: nothing, unlock: nothing };
