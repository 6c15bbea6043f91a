import { t } from '../../../base/texts';
import { checkDbExist } from '../databases';
import { withModuleDatabase } from '../databases/withModuleDatabase';
import { refusalOf } from './DispatcherErrorHandler';
import { betweenBatches } from './DispatcherSynchronizer';
import { clearOperations, findOwnOperations, isBeingWritten, isUnsent, refuseOperations } from './ObjectStorage';
import type { QueuedOperation } from './operations';
import { signedInUser } from './owner';

/** What an operation that is never sent leaves on the phone must not read as if it were on its way. */
function withdrawalOf(operation: QueuedOperation) {
  const { error_handler_descriptor, op_isUntold } = operation;
  if (!error_handler_descriptor) return [];
  const { undo } = error_handler_descriptor;
  const refused = { ...operation, error_handler_descriptor };
  // Nobody has read yet why it was refused.
  if (op_isUntold) return [...(undo ?? []), ...refusalOf(refused)];
  return undo ?? refusalOf(refused, t('DispatcherSyncQueue.Withdrawn'));
}

async function withdraw(operations: readonly QueuedOperation[]): Promise<void> {
  const user = signedInUser();
  for (const moduleId of new Set(operations.map(({ op_module }) => op_module))) {
    // The rows of a module that was taken from the user are gone with its database.
    if (user && moduleId && !(await checkDbExist(user.signum, moduleId))) continue;
    const changes = operations.filter(({ op_module }) => op_module === moduleId);
    // The last change first, back to how it was before the first one.
    const statements = changes.toReversed().flatMap(withdrawalOf);
    if (statements.length > 0) {
      await withModuleDatabase(user, moduleId, (database) => database.transaction(statements));
    }
  }
}

/**
 * Removes what was processed, or everything that the signed-in user has in the queue. What was not sent yet is then
 * withdrawn, and never goes out any more. When its rows cannot be written, the queue keeps everything until they are.
 */
export function clearQueue(all = false): Promise<number> {
  if (!all) return clearOperations();
  // What is on its way counts as sent, or the user orders it a second time.
  return betweenBatches(async () => {
    // What the user orders meanwhile is not among them.
    const operations = (await findOwnOperations()).filter((operation) => !isBeingWritten(operation));
    const unsent = operations.filter(isUnsent);
    // An app killed after this must not send what reads as withdrawn: it would be ordered a second time.
    await refuseOperations(unsent, t('DispatcherSyncQueue.Withdrawn'));
    await withdraw(operations.filter((operation) => isUnsent(operation) || operation.op_isUntold));
    return clearOperations(operations);
  });
}
