import { Logger } from '../../../base/log/Logger';
import type { LoggedUser } from '../../../base/session';
import { t } from '../../../base/texts';
import type { Database } from '../../../device/sqlite';
import { NotificationType } from '../../frame/notifications';
import { vantorNotification } from '../../frame/notifications/vantorNotification';
import type { Answer } from '../../frame/requests/answer';
import { isUsualText } from '../../frame/requests/httpTexts';
import { refusalIn } from '../../frame/requests/ProduceServiceResponse';
import { isStorageFailure } from '../databases/DatabaseError';
import { hasModuleDatabase, withModuleDatabase } from '../databases/withModuleDatabase';
import { writeEach } from '../databases/writeEach';
import { tellOfServerChange } from '../serverChanges';
import { noteRefusalTold } from './ObjectStorage';
import { isOrder, type QueuedOperation } from './operations';
import { endOf, findRows, findsAny } from './shownRows';

const logger = new Logger('DispatcherErrorHandler');

/** Finds the platform's reason for refusing an operation. */
export async function messageOf(answer: Answer): Promise<string> {
  const { status, statusText } = answer;
  if (statusText && !isUsualText(statusText)) return statusText;
  try {
    const body = await answer.text();
    const record = body.startsWith('{') ? body : '';
    return refusalIn(body) || statusText || record || `Unknown error, response status is ${status}`;
  } catch (error) {
    logger.warn(error);
    return statusText || `Unable to process API error message, response status is ${status}`;
  }
}

/** Does the work, unless the rows or tables that it needs are not there. `undefined` then. */
async function ifPossible<Result>(work: Promise<Result>): Promise<Result | undefined> {
  try {
    return await work;
  } catch (error) {
    if (isStorageFailure(error)) throw error;
    logger.error(error);
    return undefined;
  }
}

/** Writes the refusal of an operation into the rows that it came from, where the user reads it. */
async function showInRows(database: Database, operation: QueuedOperation): Promise<void> {
  await writeEach(database, endOf(operation));
  if (!isOrder(operation) || operation.op_isWithdrawn) return;
  if (await ifPossible(findsAny(database, findRows(operation)))) return;
  vantorNotification.showNotification({
    title: t('DispatcherSyncQueue.OrderRefused'),
    message: operation.op_refusal,
    notificationType: NotificationType.ERROR,
  });
}

/** Tells the user of a refusal or withdrawal that the queue has stored. Rejects only if the storage fails. */
export async function tellRefusal(operation: QueuedOperation, user: LoggedUser | undefined): Promise<void> {
  // The module has no database now. The user hears of the refusal once there is one again.
  if (!(await hasModuleDatabase(user, operation.op_module))) return;
  await ifPossible(withModuleDatabase(user, operation.op_module, (database) => showInRows(database, operation)));
  tellOfServerChange();
  await noteRefusalTold(operation._id);
}

/**
 * Tells the user of a refusal. If the app is killed or the storage fails meanwhile, a later batch tells it, and the
 * server is not asked again.
 */
export const DispatcherErrorHandler = (operation: QueuedOperation, user: LoggedUser | undefined): Promise<void> =>
  tellRefusal(operation, user).catch((error) => logger.error(error));
