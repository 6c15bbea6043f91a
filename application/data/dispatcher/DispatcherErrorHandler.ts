import { Logger } from '../../../base/log/Logger';
import type { LoggedUser } from '../../../base/session';
import { t } from '../../../base/texts';
import type { Database, Statement } from '../../../device/sqlite';
import { NotificationType } from '../../frame/notifications';
import { vantorNotification } from '../../frame/notifications/vantorNotification';
import type { Answer } from '../../frame/requests/answer';
import { isUsualText } from '../../frame/requests/httpTexts';
import { refusalIn } from '../../frame/requests/ProduceServiceResponse';
import { signedInUser } from '../../frame/session/signedInUser';
import { isStorageFailure } from '../databases/DatabaseError';
import { AMONG } from '../databases/rows';
import { hasModuleDatabase, withModuleDatabase } from '../databases/withModuleDatabase';
import { writeEach } from '../databases/writeEach';
import { tellOfServerChange } from '../serverChanges';
import { getDescriptor, getIdValue } from './ErrorHandlerDescriptor';
import { noteRefusalTold } from './ObjectStorage';
import { isOrder, OP_STATUS, type QueuedOperation } from './operations';

const logger = new Logger('DispatcherErrorHandler');

const STATUS = 'DispatcherError';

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

/** Where the phone shows that an operation was refused: the table, the condition for a row, and the rows' ids. */
function shownIn(operation: QueuedOperation) {
  const { error_handler_descriptor } = operation;
  if (!error_handler_descriptor) return undefined;
  const described = { ...operation, error_handler_descriptor };
  const columns = getDescriptor(described);
  const value = getIdValue(described);
  // A frame may hold an id as a number. The columns hold texts, which no number matches.
  const ids = (Array.isArray(value) ? value : [value]).filter(Boolean).map(String);
  return { ...columns, where: `${columns.idColumn} = ? AND ${error_handler_descriptor.isWaiting ?? 'TRUE'}`, ids };
}

/** Marks the rows of an operation as refused. */
function refusalOf(operation: QueuedOperation): Statement[] {
  const shown = shownIn(operation);
  if (!shown) return [];
  const { tableName, syncErrorStatusColumn, syncErrorMessageColumn, where, ids } = shown;
  const sql = `UPDATE ${tableName} SET ${syncErrorStatusColumn} = ?, ${syncErrorMessageColumn} = ? WHERE ${where}`;
  return ids.map((id) => ({ sql, parameters: [STATUS, operation.op_refusal ?? '', id] }));
}

/** Finds the rows that are still marked as refused, or that still wait for the server to carry out an order. */
export function findStandingRows(operation: QueuedOperation): Statement[] {
  const shown = shownIn(operation);
  if (!shown) return [];
  const { tableName, syncErrorStatusColumn, where, ids } = shown;
  const isMarked = operation.op_status === OP_STATUS.ERROR ? `${syncErrorStatusColumn} = '${STATUS}'` : 'TRUE';
  return ids.map((id) => ({ sql: `SELECT 1 FROM ${tableName} WHERE ${where} AND ${isMarked}`, parameters: [id] }));
}

/**
 * What to do with the rows of a refused or withdrawn operation, step by step. A withdrawn change is undone where it can
 * be. If the server has changed its tables, one step may fail, and the next must still be done.
 */
export function endOf(operation: QueuedOperation): readonly (readonly Statement[])[] {
  const { error_handler_descriptor, op_isWithdrawn, op_statements = [] } = operation;
  if (!error_handler_descriptor) return [];
  const { undo } = error_handler_descriptor;
  if (undo && op_isWithdrawn) return [undo];
  // The rows may be lost. They are written again, or nobody would hear of the refusal.
  return [undo ?? op_statements, refusalOf(operation)].filter(({ length }) => length > 0);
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

async function hasRow(database: Database, operation: QueuedOperation): Promise<boolean> {
  const { tableName, idColumn, ids = [] } = shownIn(operation) ?? {};
  const sql = `SELECT 1 FROM ${tableName} WHERE ${idColumn} ${AMONG}`;
  const found = await ifPossible(database.run(sql, [JSON.stringify(ids)]));
  return Boolean(found?.rows.length);
}

/** Writes the refusal of an operation into the rows that it came from, where the user reads it. */
async function showInRows(database: Database, operation: QueuedOperation): Promise<void> {
  await writeEach(database, endOf(operation));
  if (!isOrder(operation) || operation.op_isWithdrawn || (await hasRow(database, operation))) return;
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
export const DispatcherErrorHandler = (operation: QueuedOperation, user = signedInUser()): Promise<void> =>
  tellRefusal(operation, user).catch((error) => logger.error(error));
