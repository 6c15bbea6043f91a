import { keyValue } from '../../../device/keyValue';

const ITEM = 'SIGNED_OUT';

/** Bars the app from signing in by itself: the cookies of a session go only after the gateway has answered. */
export const markSignedOut = (): Promise<void> => keyValue.set(ITEM, 'true');
export const clearSignOutMark = (): Promise<void> => keyValue.remove(ITEM);
export const isSignedOut = async (): Promise<boolean> => Boolean(await keyValue.get(ITEM));
