import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';
import type { Orientation } from './contract';

// A device that cannot turn its screen stays as it is.
const ignore = () => {};

export const orientation: Orientation = {
  unlockAll: () => void unlockAsync().catch(ignore),
  lockPortrait: () => void lockAsync(OrientationLock.PORTRAIT_UP).catch(ignore),
};
