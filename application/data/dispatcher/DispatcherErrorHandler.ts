import { Logger } from '../../../base/log/Logger';
import type { LoggedUser } from '../../../base/session';
import type { Statement } from '../../../device/sqlite';
import type { Answer } from '../../frame/requests/answer';
import { signedInUser } from '../../frame/session/signedInUser';
import { isStorageFailure } from '../databases/DatabaseError';
import { hasModuleDatabase, withModuleDatabase } from '../databases/withModuleDatabase';
import { tellOfServerChange } from '../serverChanges';
import { getDescriptor, getIdValue } from './ErrorHandlerDescriptor';
import { noteRefusalTold } from './ObjectStorage';
import type { QueuedOperation } from './operations';

const logger = new Logger('DispatcherErrorHandler');

const STATUS = 'DispatcherError';

function textOf(body: unknown): string {
  if (typeof body !== 'object' || body === null) return String(body ?? '');
  const { Message, message } = body as { readonly Message?: unknown; readonly message?: unknown };
  return String(Message || message || JSON.stringify(body));
}

/** Finds the platform's reason for refusing an operation. */
export async function messageOf(response: Answer): Promise<string> {
  if (response.statusText) return response.statusText;
  try {
    return textOf(await response.clone().json()) || `Unknown error, response status is ${response.status}`;
  } catch (error) {
    logger.warn(error);
    return `Unable to process API error message, response status is ${response.status}`;
  }
}

/** Where the phone shows that an operation was refused: the table, the condition for a row, and the rows' ids. */
function shownIn(operation: QueuedOperation) {
  const { error_handler_descriptor } = operation;
  if (!error_handler_descriptor) return undefined;
  const described = { ...operation, error_handler_descriptor };
  const { idColumn, ...columns } = getDescriptor(described);
  const value = getIdValue(described);
  // A frame may hold an id as a number. The columns hold texts, which no number matches.
  const ids = (Array.isArray(value) ? value : [value]).filter(Boolean).map(String);
  return { ...columns, where: `${idColumn} = ? AND ${error_handler_descriptor.isWaiting ?? 'TRUE'}`, ids };
}

/** Marks the rows of an operation as refused. */
function refusalOf(operation: QueuedOperation): Statement[] {
  const shown = shownIn(operation);
  if (!shown) return [];
  const { tableName, syncErrorStatusColumn, syncErrorMessageColumn, where, ids } = shown;
  const sql = `UPDATE ${tableName} SET ${syncErrorStatusColumn} = ?, ${syncErrorMessageColumn} = ? WHERE ${where}`;
  return ids.map((id) => ({ sql, parameters: [STATUS, operation.op_refusal ?? '', id] }));
}

/** Finds the rows that are still marked as refused. */
export function findRefused(operation: QueuedOperation): Statement[] {
  const shown = shownIn(operation);
  if (!shown) return [];
  const { tableName, syncErrorStatusColumn, where, ids } = shown;
  const sql = `SELECT 1 FROM ${tableName} WHERE ${syncErrorStatusColumn} = ? AND ${where}`;
  return ids.map((id) => ({ sql, parameters: [STATUS, id] }));
}

/** What to do with the rows of a refused or withdrawn operation. A withdrawn change is undone where it can be. */
export function endOf(operation: QueuedOperation): readonly Statement[] {
  const { error_handler_descriptor, op_isWithdrawn, op_statements = [] } = operation;
  if (!error_handler_descriptor) return [];
  const { undo } = error_handler_descriptor;
  if (undo && op_isWithdrawn) return undo;
  // The rows may be lost. They are written again, or nobody would hear of the refusal.
  return [...(undo ?? op_statements), ...refusalOf(operation)];
}

/** Writes the refusal of an operation into the rows that it came from, where the user reads it. */
async function showRefusal(operation: QueuedOperation, user: LoggedUser | undefined): Promise<void> {
  const statements = endOf(operation);
  if (statements.length === 0) {
    logger.warn('Nothing on the phone shows what became of this operation');
    return;
  }
  await withModuleDatabase(user, operation.op_module, (database) => database.transaction(statements));
  tellOfServerChange();
}

/**
 * Tells the user of a refusal that the queue has stored. If the app is killed or the storage fails meanwhile, a later
 * batch tells it, and the server is not asked again.
 */
export async function DispatcherErrorHandler(operation: QueuedOperation, user = signedInUser()): Promise<void> {
  try {
    // The module has no database now. The user hears of the refusal once there is one again.
    if (!(await hasModuleDatabase(user, operation.op_module))) return;
    await showRefusal(operation, user);
  } catch (error) {
    logger.error(error);
    if (isStorageFailure(error)) return;
  }
  await noteRefusalTold(operation._id).catch((error) => logger.warn(error));
}
