import { keyValue } from '../../../../device/keyValue';

const RESTARTED_ITEM = 'codePush.restartedAfterUpdate';

/** Tells the next start that the app restarted itself, so that it may sign the user in again without asking. */
export const setRestartedAfterUpdate = (): Promise<void> => keyValue.set(RESTARTED_ITEM, 'true');
export const clearRestartedAfterUpdate = (): Promise<void> => keyValue.remove(RESTARTED_ITEM);
export const isRestartedAfterUpdate = async (): Promise<boolean> => (await keyValue.get(RESTARTED_ITEM)) === 'true';
