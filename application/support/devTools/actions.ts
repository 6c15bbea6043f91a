import { Logger } from '../../../base/log/Logger';
import type { AppThunk } from '../../../base/store';
import { vantorToast } from '../../../base/utils/vantorToast';
import { askUser } from '../../../components/ModalWindow/askUser';
import { keyValue } from '../../../device/keyValue';
import { openLink } from '../../../device/links';
import { orientation } from '../../../device/orientation';
import { getAppConfigByPackageName } from '../../companionApps/catalogue';
import { AppVersionStore } from '../../companionApps/versions';
import { DataAccess } from '../../data/access';
import { CodePushService } from '../../data/modules';
import { devToolsSlice } from './slice';

const logger = new Logger('DevToolsView');

/** The site-integration app, and an app that only the store has. */
const QUORIN = 'corvalen.tolvane.com.cvandroidgui';
const STORE_APP = 'com.google.android.apps.maps';

/** Lets the screen turn freely, or keeps it upright. */
export const lockToPortrait =
  (value: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await orientation.unlock();
    if (value) await orientation.lockToPortrait();
    dispatch(devToolsSlice.actions.LOCK_TO_PORTRAIT({ value }));
  };

/** Says whether it worked, since most of these presses change nothing that can be seen here. */
async function tryOut(work: () => Promise<unknown>, done: string): Promise<void> {
  try {
    await work();
    vantorToast.showShortToast(done);
  } catch (error) {
    logger.error(error);
    vantorToast.showLongToast(Logger.formatErrorLog(error));
  }
}

async function quorinId(): Promise<string> {
  const app = await getAppConfigByPackageName(QUORIN);
  if (!app) throw new Error('The catalogue of companion apps has no QUORIN');
  return app.id;
}

const clearStorage = () =>
  askUser({
    title: 'Clear key-value storage',
    content:
      'The keys of the databases, the stored user and all settings are lost. The app restarts and has to be set up anew. Do you want to go on?',
    onYes: () =>
      tryOut(async () => {
        await keyValue.clear();
        await CodePushService.restartApp(false);
      }, 'Key-value storage is empty'),
  });

export const TOOLS: readonly { readonly text: string; readonly action: () => unknown }[] = [
  {
    text: 'Install from Google Play',
    action: () => tryOut(() => openLink(`market://details?id=${STORE_APP}`), 'Google Play was asked'),
  },
  {
    text: 'Reset Wizard',
    action: () =>
      tryOut(
        () => DataAccess.async.setGlobalItem('WizardDoNotShowAgain', false),
        'The wizard opens at the next sign-in again',
      ),
  },
  {
    text: 'Set QUORIN Version',
    action: () =>
      tryOut(async () => AppVersionStore.storeAppVersion(await quorinId(), '1'), 'QUORIN counts as version 1'),
  },
  {
    text: 'Clear QUORIN Version',
    action: () => tryOut(async () => AppVersionStore.removeAppVersion(await quorinId()), 'QUORIN has no version'),
  },
  { text: 'Clear key-value storage', action: clearStorage },
];
