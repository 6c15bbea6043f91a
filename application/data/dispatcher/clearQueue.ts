import { t } from '../../../base/texts';
import { hasModuleDatabase, withModuleDatabase } from '../databases/withModuleDatabase';
import { endOf } from './DispatcherErrorHandler';
import { betweenBatches } from './DispatcherSynchronizer';
import {
  clearOperations,
  findOwnOperations,
  findUntoldRefusals,
  isBeingWritten,
  isUnsent,
  withdrawOperations,
} from './ObjectStorage';
import type { QueuedOperation } from './operations';
import { signedInUser } from './owner';

/** What is never sent must not read as if it were on its way, and nobody has read yet why the rest was refused. */
async function tell(operations: readonly QueuedOperation[]): Promise<void> {
  const user = signedInUser();
  for (const moduleId of new Set(operations.map(({ op_module }) => op_module))) {
    // The rows of a module that was taken from the user are gone with its database.
    if (!(await hasModuleDatabase(user, moduleId))) continue;
    const changes = operations.filter(({ op_module }) => op_module === moduleId);
    // The last change first, back to how it was before the first one.
    const statements = changes.toReversed().flatMap(endOf);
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
    // An app killed after this must not send what reads as withdrawn: it would be ordered a second time.
    await withdrawOperations(operations.filter(isUnsent), t('DispatcherSyncQueue.Withdrawn'));
    await tell(await findUntoldRefusals());
    return clearOperations(operations);
  });
}
