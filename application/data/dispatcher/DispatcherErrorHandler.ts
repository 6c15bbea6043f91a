import { Logger } from '../../../base/log/Logger';
import type { LoggedUser } from '../../../base/session';
import type { Statement } from '../../../device/sqlite';
import type { Answer } from '../../frame/requests/answer';
import { isPassing } from '../databases/DatabaseError';
import { withModuleDatabase } from '../databases/withModuleDatabase';
import { tellOfServerChange } from '../serverChanges';
import { type ErrorHandlerDescriptor, getDescriptor, getIdValue } from './ErrorHandlerDescriptor';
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

/** Marks the rows of an operation as refused. */
function refusalOf(operation: QueuedOperation & { readonly error_handler_descriptor: ErrorHandlerDescriptor }) {
  const { tableName, idColumn, syncErrorStatusColumn, syncErrorMessageColumn } = getDescriptor(operation);
  const { isWaiting = 'TRUE' } = operation.error_handler_descriptor;
  const sql = `UPDATE ${tableName} SET ${syncErrorStatusColumn} = ?, ${syncErrorMessageColumn} = ?
    WHERE ${idColumn} = ? AND ${isWaiting}`;
  const value = getIdValue(operation);
  const ids = Array.isArray(value) ? value : [value];
  // Ids are texts. One that a frame holds as a number would match no row as such.
  return ids
    .filter(Boolean)
    .map((id): Statement => ({ sql, parameters: [STATUS, operation.op_refusal ?? '', String(id)] }));
}

/** What becomes of the rows of an operation that comes to nothing. Of a withdrawn one nothing is left where that can be. */
export function endOf(operation: QueuedOperation): readonly Statement[] {
  const { error_handler_descriptor, op_isWithdrawn } = operation;
  if (!error_handler_descriptor) return [];
  const { undo } = error_handler_descriptor;
  if (undo && op_isWithdrawn) return undo;
  return [...(undo ?? []), ...refusalOf({ ...operation, error_handler_descriptor })];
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
    await showRefusal(operation, user);
  } catch (error) {
    logger.error(error);
    if (isPassing(error)) return;
  }
  await noteRefusalTold(operation._id).catch((error) => logger.warn(error));
}
