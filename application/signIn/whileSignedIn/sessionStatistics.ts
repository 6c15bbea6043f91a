import { config } from '../../../base/config';
import { getStore } from '../../../base/holders/storeHolder';
import { Logger } from '../../../base/log/Logger';
import type { LoggedUser } from '../../../base/session';
import { disableStatisticsTracker, setUpStatisticsTracker, trackEvent } from '../../../base/statistics';
import { type AppVisibility, appState } from '../../../device/appState';
import { cookies } from '../../../device/cookies';
import { backgroundTimers } from '../../../device/timers';
import { addExecuteBeforeExit } from '../../frame/actions/ExitApplication';

const logger = new Logger('SessionStatistics');

/** After this time the gateway session may be over, and with it the tracker's cookies. */
const COOKIES_LAST_FOR = 150_000;

const APP_STATE_CHANGED = 'Application state changed';

type GatewayCookies = Partial<Record<'NSC_TMAA' | 'NSC_TMAS', string>>;

/** Reads the cookies that let the tracker through the gateway. If that fails, the sign-in goes on without them. */
async function readGatewayCookies(): Promise<GatewayCookies> {
  try {
    const { NSC_TMAA, NSC_TMAS } = await cookies.get(config.netScaler.VANTOR_URL);
    return {
      ...(NSC_TMAA?.value && { NSC_TMAA: NSC_TMAA.value }),
      ...(NSC_TMAS?.value && { NSC_TMAS: NSC_TMAS.value }),
    };
  } catch (error) {
    logger.warn(error);
    return {};
  }
}

let pendingReset: number | undefined;

function cancelReset(): void {
  if (pendingReset !== undefined) backgroundTimers.clear(pendingReset);
  pendingReset = undefined;
}

function resetLater(user: LoggedUser): void {
  cancelReset();
  pendingReset = backgroundTimers.setTimeout(() => {
    pendingReset = undefined;
    disableStatisticsTracker();
    setUpStatisticsTracker(user);
  }, COOKIES_LAST_FOR);
}

function onVisibility(state: AppVisibility): void {
  if (state === 'active') {
    cancelReset();
    trackEvent({ action: APP_STATE_CHANGED, label: 'Resumed from the background' });
    return;
  }
  trackEvent({ action: APP_STATE_CHANGED, label: 'Minimized to the background' });
  const session = getStore()?.getState().commonDataState;
  if (session?.isLoggedOnline) resetLater(session.loggedUser);
}

let isWatching = false;

function watchOnce(): void {
  if (isWatching) return;
  isWatching = true;
  addExecuteBeforeExit(appState.watch(onVisibility));
}

/** Counts the sign-in, and from then on each time the app goes to the background or comes back. */
export async function setUpSessionStatistics(user: Pick<LoggedUser, 'signum'>, online = false): Promise<void> {
  setUpStatisticsTracker(user, await readGatewayCookies());
  trackEvent({ action: 'Authentication', label: online ? 'Login online' : 'Login offline' });
  watchOnce();
}
