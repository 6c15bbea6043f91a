import type { LoggedUser } from '../../../base/session';
import { t } from '../../../base/texts';
import { signedInUser } from '../../frame/session/signedInUser';
import { hasModuleDatabase } from '../databases/withModuleDatabase';
import { retrieveStoredApplications } from '../modules/storedApplications';
import { tellRefusal } from './DispatcherErrorHandler';
import { betweenBatches } from './DispatcherSynchronizer';
import {
  clearOperations,
  findOwnOperations,
  findUntoldRefusals,
  hideOperations,
  isBeingWritten,
  isUnsent,
  withdrawOperations,
} from './ObjectStorage';
import { isOrder, OP_STATUS, type QueuedOperation } from './operations';
import { forgetSettled } from './unsettled';

/** When a module is taken from the user, its rows go with its database. */
async function isTaken(moduleId: string | undefined, user?: LoggedUser): Promise<boolean> {
  if (!moduleId || (await hasModuleDatabase(user, moduleId))) return false;
  return (await retrieveStoredApplications([moduleId])).length === 0;
}

/** Orders stay with the user's RMAs, also after a set-up of the phone. A new database has their rows from here only. */
async function findOrders(operations: readonly QueuedOperation[], user?: LoggedUser): Promise<QueuedOperation[]> {
  const orders = operations.filter((operation) => operation.op_statements && isOrder(operation));
  const isKept = await Promise.all(orders.map(async ({ op_module }) => !(await isTaken(op_module, user))));
  return orders.filter((_, index) => isKept[index]);
}

/** Takes off the list what the server has accepted. Orders that it has yet to carry out are removed later. */
async function clearProcessed(user?: LoggedUser): Promise<number> {
  const cleared = await clearOperations();
  const accepted = (await findOwnOperations(user)).filter(({ op_status }) => op_status === OP_STATUS.PROCESSED);
  return cleared + (await hideOperations(accepted));
}

/**
 * Removes the processed operations, or everything that the signed-in user has in the queue. What was not sent yet is
 * then withdrawn, and never goes out. The queue keeps everything until the rows can be written, and orders, unseen, as
 * long as a row shows them.
 */
export async function clearQueue(all = false): Promise<number> {
  // A request can hang for minutes. Meanwhile its user may order something new, or hand the phone over.
  const user = signedInUser();
  if (!all) return clearProcessed(user);
  // What the user is ordering right now stays.
  const meant = (await findOwnOperations(user)).filter((operation) => !isBeingWritten(operation));
  const ids = new Set(meant.map(({ _id }) => _id));
  // An operation that is being sent must not read as withdrawn: the user would order the same again.
  return betweenBatches(async () => {
    // The server may have answered some of them by now.
    const operations = (await findOwnOperations(user)).filter(({ _id }) => ids.has(_id));
    // An app that is killed after this must not send what reads as withdrawn: the user may have ordered it again.
    await withdrawOperations(operations.filter(isUnsent), t('DispatcherSyncQueue.Withdrawn'));
    // The last change is undone first. In the end the rows are as they were before the first one.
    for (const refused of (await findUntoldRefusals(user)).toReversed()) await tellRefusal(refused, user);
    const orders = await findOrders(operations, user);
    await hideOperations(orders);
    const cleared = await clearOperations(operations.filter((operation) => !orders.includes(operation)));
    await forgetSettled(user);
    return cleared + orders.length;
  });
}
