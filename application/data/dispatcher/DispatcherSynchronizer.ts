import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { recurringLog } from '../../../base/log/recurringLog';
import { backgroundTimers } from '../../../device/timers';
import type { Answer } from '../../frame/requests/answer';
import { isAuthenticatedResponse } from '../../frame/requests/authenticated';
import { offerLogin } from '../../frame/requests/offerLogin';
import { Request } from '../../frame/requests/Request';
import { signedInUser, signedInUserId, speaksFor } from '../../frame/session/signedInUser';
import { DispatcherErrorHandler, messageOf } from './DispatcherErrorHandler';
import { failures } from './failures';
import { waitingRecords } from './nextOperations';
import { fetchNextOperationBatch, findUntoldRefusals, updateOperationStatus } from './ObjectStorage';
import { offlineModeNotices } from './offlineModeNotices';
import {
  type DispatcherFrame,
  describeOperation,
  frameOf,
  OP_STATUS,
  type OperationStatus,
  type QueuedOperation,
} from './operations';
import { outcomeOf } from './outcome';

const logger = new Logger('DispatcherSynchronizer');
const batches = recurringLog(logger, 'DispatcherSynchronizer');

const INTERVAL = 5000;
const TIME_FOR_AN_OPERATION = 1000;
/** Some phones leave a request hanging when the network goes. Without a limit the whole queue would wait for it. */
const PATIENCE = 2 * 60 * 1000;

/** The token whose session is over: nothing can be sent until somebody signs in. Empty when there is none at all. */
let deadToken: string | undefined;

function waitForSignIn(): void {
  deadToken = signedInUser()?.identityToken ?? '';
  offlineModeNotices.showOfflineModeWithDataToSend();
}

function beginSession(): void {
  deadToken = undefined;
  offlineModeNotices.hideOfflineModeWithDataToSend();
  // What failed in the old session may succeed in this one.
  failures.forgetAll();
}

interface Outcome {
  readonly status: OperationStatus;
  readonly refusal?: string;
}

/** The answers that a full storage could not take. Sent again, these operations might be carried out twice. */
const unstored = new Map<string, Outcome>();

/** The batch that runs, whoever started it: two at once would send the same operations twice. */
let running: Promise<void> | undefined;

/** Settles when no batch runs. */
export async function batchEnded(): Promise<void> {
  while (running) await running;
}

/** If somebody waits for the batch to end, it stops after the operation that is on its way. */
let waitingForEnd = 0;

/** Waits until nothing is being sent, and keeps it so until the work is done. */
export async function betweenBatches<Result>(work: () => Promise<Result>): Promise<Result> {
  waitingForEnd += 1;
  while (running) await running;
  waitingForEnd -= 1;
  const result = work();
  const release = () => {
    running = undefined;
  };
  running = result.then(release, release);
  return result;
}

/** The answer may be the gateway's sign-in page, and the log leaves the phone: none of its content is logged. */
function describe({ status, url, headers }: Answer): string {
  const names = headers ? [...headers.keys()] : [];
  return JSON.stringify({ status, address: url.replace(/[?#].*$/, ''), headers: names });
}

/** Sends the queue in batches: regularly once it is started, or on demand. */
export class DispatcherSynchronizer {
  syncInBackground = false;
  private _syncInProgress = false;
  /** Whether the user's session is alive, as the answers of this batch tell. */
  private session: 'alive' | 'over' | undefined;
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

  /** Stops for good: whoever starts again makes a new synchroniser. */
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
      const user = signedInUser();
      const userId = signedInUserId();
      for (const refused of await findUntoldRefusals(user)) await DispatcherErrorHandler(refused, user);
      const token = signedInUser()?.identityToken ?? '';
      if (deadToken !== undefined && deadToken !== token) beginSession();
      const wasDead = deadToken !== undefined;
      // After a session has ended, one operation is enough to learn whether the gateway knows the user again.
      const operations = await fetchNextOperationBatch(wasDead ? 1 : batchSize, failures.ids);
      if (operations.length === 0) return;
      if (!token) {
        waitForSignIn();
        offerLogin();
        return;
      }
      isAnnounced = !wasDead;
      if (isAnnounced) offlineModeNotices.showInProgressOutgoing();
      const isAnyNew = operations.some(({ op_status }) => op_status !== OP_STATUS.RETRY);
      if (isAnyNew) logger.debug(`Synchronizing batch of ${operations.length} operations.`);
      this.session = undefined;
      const isComplete = await this.sendInOrder(operations, userId, isStopped);
      if (this.session === 'over' || (wasDead && !this.session)) {
        waitForSignIn();
        return;
      }
      if (wasDead) beginSession();
      if (isComplete) offlineModeNotices.showCompletedOutgoing();
      else offlineModeNotices.showFailedOutgoing();
    } catch (error) {
      batches.error(error);
      if (isAnnounced) offlineModeNotices.showFailedOutgoing();
    }
  }

  /** Answers whether the server has taken them all. */
  private async sendInOrder(
    operations: readonly QueuedOperation[],
    userId: string,
    isStopped: () => boolean,
  ): Promise<boolean> {
    const { isHeld, hold } = waitingRecords();
    let isComplete = true;
    for (const operation of operations) {
      if (!speaksFor(userId)) return false;
      const status = isHeld(operation) ? OP_STATUS.RETRY : await this._processObject(operation);
      if (status === OP_STATUS.RETRY) hold(operation);
      isComplete &&= status === OP_STATUS.PROCESSED;
      if (isStopped() || waitingForEnd > 0) break;
    }
    return isComplete;
  }

  _sendObject(frame: DispatcherFrame): Promise<Answer> {
    return Request({
      url: this._address,
      askedBy: 'app',
      requestParams: {
        method: 'POST',
        deadline: Date.now() + PATIENCE,
        headers: { 'Content-Type': 'application/json', 'vantor-origin': 'mobile' },
        body: JSON.stringify(frame),
      },
    });
  }

  async _processObject(operation: QueuedOperation): Promise<OperationStatus> {
    const { _id } = operation;
    // The user may sign out meanwhile. A refusal must still reach their rows.
    const user = signedInUser();
    const outcome = unstored.get(_id) ?? (await this.send(operation));
    const { status, refusal } = outcome;
    if (status !== operation.op_status) {
      logger.debug(`Operation ${describeOperation(operation)} processed with status: ${status}`);
    }
    if (status === OP_STATUS.RETRY) {
      failures.note(_id);
    } else {
      batches.hasWorked();
      failures.forget(_id);
      unstored.set(_id, outcome);
    }
    if (status !== operation.op_status) await updateOperationStatus(operation, status, refusal);
    unstored.delete(_id);
    if (status === OP_STATUS.ERROR) await DispatcherErrorHandler({ ...operation, op_refusal: refusal }, user);
    return status;
  }

  private async send(operation: QueuedOperation): Promise<Outcome> {
    try {
      const answer = await this._sendObject(frameOf(operation));
      const isAuthenticated = isAuthenticatedResponse(answer);
      if (answer.session === 'over') this.session ??= 'over';
      else if (isAuthenticated) this.session = 'alive';
      const status = outcomeOf({
        ok: answer.ok,
        status: answer.status,
        isAuthenticated,
        isTokenNew: answer.session === 'renewed',
      });
      if (status === OP_STATUS.ERROR) {
        logger.warn(`Unable to push Sync Queue, response doesn't indicate success, status: '${answer.status}'`);
        return { status, refusal: await messageOf(answer) };
      }
      if (status === OP_STATUS.RETRY) {
        const reason = isAuthenticated
          ? "response doesn't indicate success"
          : "Response doesn't come from Dispatcher (User not authorized?)";
        batches.warn(`Unable to push Sync Queue, ${reason}`);
        batches.warn(describe(answer));
      }
      return { status };
    } catch (error) {
      batches.error(`Unable to push Sync Queue, fetch method returns an exception: ${Logger.formatErrorLog(error)}`);
      return { status: OP_STATUS.RETRY };
    }
  }
}
