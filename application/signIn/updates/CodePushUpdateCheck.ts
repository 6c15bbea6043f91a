import type { UnknownAction } from '@reduxjs/toolkit';
import { getStore } from '../../../base/holders/storeHolder';
import { Logger } from '../../../base/log/Logger';
import { type AppDispatch, type AppThunk, sliceOf } from '../../../base/store';
import { t } from '../../../base/texts';
import { callIfFunc } from '../../../base/utils/CallbackUtil';
import { hasElapsed } from '../../../base/utils/elapsed';
import { appState } from '../../../device/appState';
import { isDatabaseInitInProgress } from '../../data/download';
import { CodePushService, getActiveModule } from '../../data/modules';
import { isAboveOpenWork } from '../../frame/session/openWork';
import { type LoginState, loginSlice } from '../login/slice';
import { FreeSpaceChecker } from './FreeSpaceChecker';
import { DOWNLOADING, type ProgressKeys, progressText } from './progressText';

const logger = new Logger('CodePushUpdateCheck');

const INTERVAL = 180_000;
const NEEDED_SPACE = 30;

const { SyncStatus } = CodePushService;

const keysOf: Readonly<Partial<Record<string, ProgressKeys>>> = {
  [SyncStatus.DOWNLOADING_PACKAGE]: DOWNLOADING,
  [SyncStatus.INSTALLING_UPDATE]: ['CodePush.InstallingApplicationUpdate', 'CodePush.Installing'],
};

type Action = UnknownAction | AppThunk<unknown>;

/** Called once, when no restart comes and the app continues. Gets `false` when the check was skipped or failed. */
export type UpdateCheckDone = (result: unknown) => unknown;
export type Describe = (text: string) => Action;
export type ToggleSpinner = (isVisible: boolean, text?: string) => Action;

let isRunning = false;
let lastCheck = 0;
let stopWatching: (() => void) | undefined;

async function check(dispatch: AppDispatch, finish: UpdateCheckDone, describe: Describe): Promise<void> {
  const alertText = t('Login.NotEnoughSpaceForUpdate', { threshold: NEEDED_SPACE });
  const [{ activeModule }, hasSpace] = await Promise.all([
    getActiveModule(),
    FreeSpaceChecker(NEEDED_SPACE, alertText),
  ]);
  if (!hasSpace) return void finish(false);
  await CodePushService.sync({
    upToDateCallback: finish,
    // The download took a while. Meanwhile the user may have begun something that a restart would lose.
    mayRestart: () => !isAtWork(),
    syncStatusChangeCallback: (status, label, pkg) => {
      const keys = keysOf[status];
      if (keys) dispatch(describe(progressText(keys, pkg && activeModule.name, label)));
    },
  });
}

/** On these screens a restart loses nothing. */
const QUIET_SCREENS = ['LoadingView', 'Login', 'Main'];

/** Whether a restart would lose a form (also one below the sign-in screen), a sign-in or requested databases. */
function isAtWork(): boolean {
  if (isDatabaseInitInProgress()) return true;
  const state = getStore()?.getState();
  if (!state) return false;
  const { routeState } = state.commonDataState;
  const isSigningIn = (sliceOf(state, loginSlice) as LoginState | undefined)?.authenticationStarted;
  return !QUIET_SCREENS.includes(routeState.routeName) || isAboveOpenWork(routeState) || Boolean(isSigningIn);
}

/**
 * Looks for newer code of the running deployment and installs it, which restarts the app. Each screen shows the
 * progress in its own way. It does nothing when another check runs or has just ended, or while the user works.
 */
export async function checkForUpdate(
  dispatch: AppDispatch,
  onDone: UpdateCheckDone,
  describe: Describe,
  spinner: ToggleSpinner,
  fromResume = false,
): Promise<void> {
  if (isRunning) return;
  isRunning = true;
  const finish = (result: unknown) => {
    logger.debug('Code Push update check completed');
    isRunning = false;
    CodePushService.endLookForUpdate();
    callIfFunc(onDone, result);
  };
  if (!hasElapsed(INTERVAL, lastCheck) || isAtWork()) {
    isRunning = false;
    if (!fromResume) finish(false);
    return;
  }
  lastCheck = Date.now();
  dispatch(spinner(true, t('Commons.CheckingForUpdate')));
  try {
    await check(dispatch, finish, describe);
  } catch (error) {
    logger.error(error);
    finish(false);
  }
}

/** Checks again each time the user comes back to the app. A second call changes nothing: the first `onDone` stays. */
export function createCheckForUpdateCallback(
  dispatch: AppDispatch,
  onDone: UpdateCheckDone,
  describe: Describe,
  spinner: ToggleSpinner,
): void {
  stopWatching ??= appState.watch((state) => {
    if (state === 'active') void checkForUpdate(dispatch, onDone, describe, spinner, true);
  });
}

/** After this the next check comes at once, however recent the last one was. */
export function removeCheckForUpdateCallback(): void {
  stopWatching?.();
  stopWatching = undefined;
  lastCheck = 0;
}
