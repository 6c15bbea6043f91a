import { Dispatcher } from '../../data/dispatcher';
import { removeSyncDataAfterResumeHandler } from '../../data/syncPackages';
import { stopMaintainingSession } from '../gateway/watchdog';
import { log } from '../login/formActions';
import { cleanUpPushNotifications } from '../push';

/** Stops everything that runs during a session. If a step fails, the user can still sign in. */
export function endLastSession(): void {
  const steps = [
    () => Dispatcher.stop(true),
    removeSyncDataAfterResumeHandler,
    stopMaintainingSession,
    cleanUpPushNotifications,
  ];
  for (const step of steps) {
    try {
      step();
    } catch (error) {
      log.error(error);
    }
  }
}
