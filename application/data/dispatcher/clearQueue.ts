import { t } from '../../../base/texts';
import { checkDbExist } from '../databases';
import { withModuleDatabase } from '../databases/withModuleDatabase';
import { refusalOf } from './DispatcherErrorHandler';
import { betweenBatches } from './DispatcherSynchronizer';
import { clearOperations, findOwnOperations, isUnsent } from './ObjectStorage';
import type { QueuedOperation } from './operations';
import { signedInUser } from './owner';

/** What an operation that is never sent leaves on the phone must not read as if it were on its way. */
function withdrawalOf(operation: QueuedOperation) {
  const { error_handler_descriptor } = operation;
  if (!error_handler_descriptor) return [];
  return (
    error_handler_descriptor.undo ??
    refusalOf({ ...operation, error_handler_descriptor }, t('DispatcherSyncQueue.Withdrawn'))
  );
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
 * withdrawn: when that fails, the queue keeps everything.
 */
export function clearQueue(all = false): Promise<number> {
  if (!all) return clearOperations();
  // What is on its way counts as sent, or the user orders it a second time.
  return betweenBatches(async () => {
    // What the user orders meanwhile is not among them.
    const operations = await findOwnOperations();
    await withdraw(operations.filter(isUnsent));
    return clearOperations(operations);
  });
}
