import { Logger } from '../../../base/log/Logger';
import type { LoggedUser } from '../../../base/session';
import type { Statement } from '../../../device/sqlite';
import type { Answer } from '../../frame/requests/answer';
import { isPassing } from '../databases/DatabaseError';
import { hasModuleDatabase, withModuleDatabase } from '../databases/withModuleDatabase';
import { tellOfServerChange } from '../serverChanges';
import { getDescriptor, getIdValue } from './ErrorHandlerDescriptor';
import { noteRefusalTold } from './ObjectStorage';
import type { QueuedOperation } from './operations';
import { signedInUser } from './owner';

const logger = new Logger('DispatcherErrorHandler');

const STATUS = 'DispatcherError';

function textOf(body: unknown): string {
  if (typeof body !== 'object' || body === null) return String(body ?? '');
  const { Message, message } = body as { readonly Message?: unknown; readonly message?: unknown };
  return String(Message || message || JSON.stringify(body));
}

/** What the platform says of an operation that it refuses. */
export async function messageOf(response: Answer): Promise<string> {
  if (response.statusText) return response.statusText;
  try {
    return textOf(await response.clone().json()) || `Unknown error, response status is ${response.status}`;
  } catch (error) {
    logger.warn(error);
    return `Unable to process API error message, response status is ${response.status}`;
  }
}

/** The rows that show a refusal of an operation: in which table, and by which condition, for each of its ids. */
function shownIn(operation: QueuedOperation) {
  const { error_handler_descriptor } = operation;
  if (!error_handler_descriptor) return undefined;
  const described = { ...operation, error_handler_descriptor };
  const { idColumn, ...columns } = getDescriptor(described);
  const value = getIdValue(described);
  // Ids are texts. One that a frame holds as a number would match no row as such.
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

/** Finds the rows that are marked so. */
export function findRefused(operation: QueuedOperation): Statement[] {
  const shown = shownIn(operation);
  if (!shown) return [];
  const { tableName, syncErrorStatusColumn, where, ids } = shown;
  const sql = `SELECT 1 FROM ${tableName} WHERE ${syncErrorStatusColumn} = ? AND ${where}`;
  return ids.map((id) => ({ sql, parameters: [STATUS, id] }));
}

/** What becomes of the rows of an operation that comes to nothing. Of a withdrawn one nothing is left where that can be. */
export function endOf(operation: QueuedOperation): readonly Statement[] {
  const { error_handler_descriptor, op_isWithdrawn, op_statements = [] } = operation;
  if (!error_handler_descriptor) return [];
  const { undo } = error_handler_descriptor;
  if (undo && op_isWithdrawn) return undo;
  // Nobody would hear of it if the rows had got lost.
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
 * Tells the user of a refusal that the queue has stored. What a kill or a failing storage cuts off is told by a later
 * batch: the server is not asked again.
 */
export async function DispatcherErrorHandler(operation: QueuedOperation, user = signedInUser()): Promise<void> {
  try {
    // Until the module has a database again there is nobody to tell.
    if (!(await hasModuleDatabase(user, operation.op_module))) return;
    await showRefusal(operation, user);
  } catch (error) {
    logger.error(error);
    if (isPassing(error)) return;
  }
  await noteRefusalTold(operation._id).catch((error) => logger.warn(error));
}
