import { Logger } from '../../../base/log/Logger';
import type { AppState } from '../../../base/store';
import { DataAccess } from '../../data/access';
import { CodePushService } from '../../data/modules';
import { getStoredCredentialsForLogin } from '../azure/storedCredentials';

const AUTOLOGIN_ITEM = 'TMP_STORED_FOR_AUTOLOGIN';
const REINITIALIZE_ITEM = 'REINITIALIZE_FLAG';

const logger = new Logger('Login');
const items = DataAccess.async;

/** Whom to sign in again after the app has restarted itself. Holds nothing secret. */
export interface AutologinRecord {
  readonly username: string;
}

/** Answers false when there is no user to remember. */
export async function storeCredentialsForAutologin(getState: () => AppState): Promise<boolean> {
  const stored = await getStoredCredentialsForLogin();
  const username = stored.username || getState().commonDataState.loggedUser.signum;
  if (!username) return false;
  await items.setGlobalItem(AUTOLOGIN_ITEM, { username } satisfies AutologinRecord);
  return true;
}

/** Restarts the app in any case. If it cannot remember the user, they sign in by hand. */
export async function restartWithAutologinWhenPossible(getState: () => AppState): Promise<void> {
  try {
    if (await storeCredentialsForAutologin(getState)) await CodePushService.setRestartedAfterUpdate();
  } catch (error) {
    logger.error(error);
  }
  await CodePushService.restartApp(false);
}

export const getCredentialsForAutologin = () => items.getGlobalItem<AutologinRecord>(AUTOLOGIN_ITEM);

export async function clearCredentualsForAutologin(): Promise<void> {
  await items.removeGlobalItem(AUTOLOGIN_ITEM);
  await CodePushService.clearRestartedAfterUpdate();
}

/** Whether the sign-in screen offers to set the phone up anew. It does so until somebody signs in online. */
export const persistentReinitializeFlag = (flag: boolean): Promise<void> =>
  flag ? items.setGlobalItem(REINITIALIZE_ITEM, 'true') : items.removeGlobalItem(REINITIALIZE_ITEM);

export const checkReinitializeFlag = async (): Promise<boolean> =>
  Boolean(await items.getGlobalItem(REINITIALIZE_ITEM));
