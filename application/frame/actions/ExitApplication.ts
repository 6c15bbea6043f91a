import { Logger } from '../../../base/log/Logger';
import { trackEvent } from '../../../base/statistics';
import { askUser } from '../../../components/ModalWindow/askUser';
import { appProcess } from '../../../device/app';
import { codeUpdates } from '../../../device/codeUpdates';
import { backgroundTimers } from '../../../device/timers';

const logger = new Logger('ExitApplication');

type Operation = () => unknown;

const beforeExit: Operation[] = [];

export function addExecuteBeforeExit(operation?: Operation): void {
  if (operation) beforeExit.push(operation);
}

let endSession: () => Promise<void> = async () => {};

/** Start-up says here how to end the session at the servers. */
export function setSessionEnd(end: () => Promise<void>): void {
  endSession = end;
}

/** The process lives on after the app's screens have closed, long enough for this. */
async function endBackgroundWork(): Promise<void> {
  try {
    backgroundTimers.clearAll();
  } catch (error) {
    logger.error(error);
  }
  await endSession();
  if (appProcess.endsOnExit) return;
  // Whoever comes back would find an app that looks signed in, but sends nothing any more.
  codeUpdates.restart().catch((error) => logger.error(error));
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
