import { t } from '../../../base/texts';
import { signedInUser } from '../../frame/session/signedInUser';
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

/** Shows in the rows what was refused or withdrawn, which would otherwise read as if it were on its way. */
async function tell(operations: readonly QueuedOperation[]): Promise<void> {
  const user = signedInUser();
  for (const moduleId of new Set(operations.map(({ op_module }) => op_module))) {
    // When a module is taken from the user, its rows go with its database.
    if (!(await hasModuleDatabase(user, moduleId))) continue;
    const changes = operations.filter(({ op_module }) => op_module === moduleId);
    // The last change is undone first. In the end the rows are as they were before the first one.
    const statements = changes.toReversed().flatMap(endOf);
    if (statements.length > 0) {
      await withModuleDatabase(user, moduleId, (database) => database.transaction(statements));
    }
  }
}

/**
 * Removes the processed operations, or everything that the signed-in user has in the queue. What was not sent yet is
 * then withdrawn, and never goes out. The queue keeps everything until the rows can be written.
 */
export function clearQueue(all = false): Promise<number> {
  if (!all) return clearOperations();
  // An operation that is being sent must not read as withdrawn: the user would order the same again.
  return betweenBatches(async () => {
    // What the user is ordering right now stays.
    const operations = (await findOwnOperations()).filter((operation) => !isBeingWritten(operation));
    // An app that is killed after this must not send what reads as withdrawn: the user may have ordered it again.
    await withdrawOperations(operations.filter(isUnsent), t('DispatcherSyncQueue.Withdrawn'));
    await tell(await findUntoldRefusals());
    return clearOperations(operations);
  });
}
