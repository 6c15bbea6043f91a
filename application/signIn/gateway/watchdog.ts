import { Logger } from '../../../base/log/Logger';
import { recurringLog } from '../../../base/log/recurringLog';
import { callIfFunc } from '../../../base/utils/CallbackUtil';
import { backgroundTimers } from '../../../device/timers';
import { isAuthenticated } from '../../frame/requests/authenticated';
import { ifSessionGoesOn, offerLogin } from '../../frame/requests/offerLogin';

const logger = new Logger('NSSessionWatchdog');
const pings = recurringLog(logger, 'NSSessionWatchdog');
const MINUTE = 60_000;

let timer: number | undefined;

async function ping(own: number): Promise<void> {
  try {
    const isAlive = await isAuthenticated();
    pings.hasWorked();
    if (isAlive) return;
    // The answer was slow, and meanwhile another session has begun: it says nothing about that one.
    if (timer !== own) return;
    logger.info('Session expired.');
    stopMaintainingSession();
    // Ask now, while there is a network: the user may be on the way to a place without one.
    offerLogin();
    ifSessionGoesOn(startMaintainingSession);
  } catch (error) {
    pings.error(`Keep alive ping failed with error: ${Logger.formatErrorLog(error)}.`);
  }
}

export function stopMaintainingSession(callback?: () => void): void {
  ifSessionGoesOn(undefined);
  if (timer !== undefined) {
    backgroundTimers.clear(timer);
    timer = undefined;
    logger.info('Interval Ping to NetScaler has been stopped');
  }
  callIfFunc(callback);
}

/** Keeps the gateway session alive until it expires or somebody stops this. */
export function startMaintainingSession(interval = MINUTE): void {
  stopMaintainingSession();
  const own = backgroundTimers.setInterval(() => void ping(own), interval);
  timer = own;
  logger.info('Interval Ping to NetScaler start');
}

export const isMaintainingSession = (): boolean => timer !== undefined;
