import { Logger } from '../../../base/log/Logger';
import { trackEvent } from '../../../base/statistics';
import { askUser } from '../../../components/ModalWindow/askUser';
import { appProcess } from '../../../device/app';
import { appState } from '../../../device/appState';
import { codeUpdates } from '../../../device/codeUpdates';
import { backgroundTimers } from '../../../device/timers';

const logger = new Logger('ExitApplication');

type Operation = () => unknown;

const beforeExit: Operation[] = [];

export function addExecuteBeforeExit(operation?: Operation): void {
  if (operation) beforeExit.push(operation);
}

let endSession: () => Promise<void> = async () => {};

/** Start-up says how the session at the servers ends. */
export function setSessionEnd(end: () => Promise<void>): void {
  endSession = end;
}

const startAnew = () => codeUpdates.restart().catch((error) => logger.error(error));

/** Otherwise the user would come back to an app that looks signed in and sends nothing any more. */
function startAnewOnceSeen(): void {
  if (appState.current() === 'active') {
    void startAnew();
    return;
  }
  const stopWatching = appState.watch((state) => {
    if (state !== 'active') return;
    stopWatching();
    void startAnew();
  });
}

/** The process outlives the app's screens long enough for this. */
async function endBackgroundWork(): Promise<void> {
  try {
    backgroundTimers.clearAll();
  } catch (error) {
    logger.error(error);
  }
  await endSession();
  if (!appProcess.endsOnExit) startAnewOnceSeen();
}

async function exit(): Promise<void> {
  for (const operation of beforeExit) {
    try {
      await operation();
    } catch (error) {
      logger.error(error);
    }
  }
  trackEvent({ action: 'Application state changed', label: 'Application exit' });
  backgroundTimers.setTimeout(() => void endBackgroundWork(), 1000);
  appProcess.exit();
}

export async function exitApplication(confirm = false): Promise<void> {
  if (!confirm) return exit();
  askUser({
    title: 'Commons.ConfirmExitTitle',
    content: 'Commons.ConfirmExitMessage',
    onNo: () => logger.debug('Exit cancelled.'),
    onYes: exit,
  });
}
