import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { backgroundTimers } from '../../../device/timers';
import type { Answer } from '../../frame/requests/answer';
import { isAuthenticatedResponse } from '../../frame/requests/authenticated';
import { Request } from '../../frame/requests/Request';
import { DispatcherErrorHandler } from './DispatcherErrorHandler';
import { fetchNextOperationBatch, updateOperationStatus } from './ObjectStorage';
import { offlineModeNotices } from './offlineModeNotices';
import { type DispatcherFrame, frameOf, OP_STATUS, type OperationStatus, type OperationToSend } from './operations';
import { outcomeOf } from './outcome';
import { signedInUser, signedInUserId, speaksFor } from './owner';

const logger = new Logger('DispatcherSynchronizer');

const INTERVAL = 5000;
const TIME_FOR_AN_OPERATION = 1000;

/** The batch that runs, whoever started it: two at once would send the same operations twice. */
let running: Promise<void> | undefined;

/** Settles when no batch runs. */
export async function batchEnded(): Promise<void> {
  while (running) await running;
}

/** The answer may be the gateway's sign-in page, and the log leaves the phone: nothing of its content is written. */
function describe({ status, url, headers }: Answer): string {
  const names = headers ? [...headers.keys()] : [];
  return JSON.stringify({ status, address: url.replace(/[?#].*$/, ''), headers: names });
}

/** Sends the queue, a batch at a time. One without a timer sends on demand. */
export class DispatcherSynchronizer {
  syncInBackground = false;
  private _syncInProgress = false;
  private stopTimer: (() => void) | undefined;

  constructor(
    private readonly _address: string = config.DISPATCHER_ADDRESS,
    private readonly _interval: number = INTERVAL,
  ) {}

  isActive = (): boolean => this.stopTimer !== undefined;
  inProgress = (): boolean => this._syncInProgress;

  /** The first batch goes out one interval from now. */
  start(background: boolean): void {
    if (this.stopTimer) return;
    const batchSize = Math.max(1, Math.floor(this._interval / TIME_FOR_AN_OPERATION));
    const tick = () => void this.synchronize(batchSize);
    if (background) {
      const timer = backgroundTimers.setInterval(tick, this._interval);
      this.stopTimer = () => backgroundTimers.clear(timer);
    } else {
      const timer = setInterval(tick, this._interval);
      this.stopTimer = () => clearInterval(timer);
    }
    this.syncInBackground = background;
    logger.info(`Synchronization has been started. Background mode: ${background}.`);
  }

  /** For good: whoever starts again makes a new synchroniser. */
  stop(): void {
    if (!this.stopTimer) return;
    this.stopTimer();
    this.stopTimer = undefined;
    logger.info('Synchronization has beed stopped.');
  }

  /** Sends the oldest operations, unless a batch runs already. */
  async synchronize(batchSize: number): Promise<void> {
    if (running) return;
    const hasTimer = this.isActive();
    this._syncInProgress = true;
    running = this.sendBatch(batchSize, () => hasTimer && !this.isActive()).finally(() => {
      running = undefined;
      this._syncInProgress = false;
    });
    await running;
  }

  private async sendBatch(batchSize: number, isStopped: () => boolean): Promise<void> {
    let isAnnounced = false;
    try {
      const user = signedInUserId();
      const operations = await fetchNextOperationBatch(batchSize);
      if (operations.length === 0) return;
      isAnnounced = true;
      offlineModeNotices.showInProgressOutgoing();
      logger.debug(`Synchronizing batch of ${operations.length} operations.`);
      let isComplete = true;
      for (const operation of operations) {
        if (!speaksFor(user)) {
          isComplete = false;
          break;
        }
        const status = await this._processObject(operation);
        logger.debug(`Operation ${operation._id} processed with status: ${status}`);
        isComplete &&= status === OP_STATUS.PROCESSED;
        if (isStopped()) break;
      }
      if (isComplete) offlineModeNotices.showCompletedOutgoing();
      else offlineModeNotices.showFailedOutgoing();
    } catch (error) {
      logger.error(error);
      if (isAnnounced) offlineModeNotices.showFailedOutgoing();
    }
  }

  _sendObject(frame: DispatcherFrame): Promise<Answer> {
    return Request({
      url: this._address,
      askedBy: 'app',
      requestParams: {
        method: 'POST',
        headers: { 'Content-Type': 'application/json', 'vantor-origin': 'mobile' },
        body: JSON.stringify(frame),
      },
    });
  }

  async _processObject(operation: OperationToSend): Promise<OperationStatus> {
    const frame = frameOf(operation);
    logger.debug(frame);
    const status = await this.send(operation, frame);
    await updateOperationStatus(operation._id, status);
    return status;
  }

  private async send(operation: OperationToSend, frame: DispatcherFrame): Promise<OperationStatus> {
    // Still the owner of the rows that a refusal goes to when they have signed out by then.
    const user = signedInUser();
    try {
      const answer = await this._sendObject(frame);
      logger.debug(`Response status: ${answer.status}`);
      const outcome = outcomeOf({
        ok: answer.ok,
        status: answer.status,
        isAuthenticated: isAuthenticatedResponse(answer),
      });
      if (outcome === OP_STATUS.ERROR) {
        logger.warn(
          `Unable to push Sync Queue, response doesn't indicate success, status: '${answer.status}', object: '${JSON.stringify(frame)}'`,
        );
        // First the row, then the queue: an app killed in between asks again instead of hiding the refusal.
        await DispatcherErrorHandler(operation, answer, user);
      }
      if (outcome === OP_STATUS.RETRY) {
        logger.warn("Unable to push Sync Queue, Response doesn't come from Dispatcher (User not authorized?)");
        logger.warn(describe(answer));
      }
      return outcome;
    } catch (error) {
      logger.error(`Unable to push Sync Queue, fetch method returns an exception: ${Logger.formatErrorLog(error)}`);
      return OP_STATUS.RETRY;
    }
  }
}
