import { Logger } from '../../../base/log/Logger';
import type { Query, Update } from '../../../device/documents';
import { mongoStorage } from '../access/mongoStorage';
import { getActiveModuleId } from '../modules/activeModule';
import type { ErrorHandlerDescriptor } from './ErrorHandlerDescriptor';
import {
  type DispatcherFrame,
  OP_STATUS,
  type OperationStatus,
  type OperationToSend,
  type QueuedOperation,
} from './operations';
import { ownerOfNewOperation, ownOperations, signedInUserId } from './owner';

const logger = new Logger('ObjectStorage');

const WAITING = { op_status: { $in: [OP_STATUS.RETRY, OP_STATUS.PENDING] } };

let newest: number | undefined;

async function newestWaiting(): Promise<number> {
  const latest = { sort: { op_timestamp: -1 }, limit: 1 } as const;
  const [last] = await mongoStorage.find<QueuedOperation>({ ...WAITING, ...ownOperations() }, latest);
  return last?.op_timestamp ?? 0;
}

/** A clock that the network sets back, or that stood still, must not let a change overtake the order it is about. */
async function inOrder(): Promise<number> {
  newest = Math.max(newest ?? (await newestWaiting()), Date.now());
  return newest;
}

export async function persistOperationObject<Frame extends DispatcherFrame>(
  frame: Frame,
  descriptor?: ErrorHandlerDescriptor,
  status: OperationStatus = OP_STATUS.PENDING,
): Promise<QueuedOperation<Frame>> {
  const op_user = ownerOfNewOperation();
  const op_module = await getActiveModuleId();
  const op_timestamp = await inOrder();
  return mongoStorage.insert({
    ...frame,
    op_timestamp,
    op_status: status,
    op_user,
    op_module,
    error_handler_descriptor: descriptor,
  });
}

/** The oldest operations of the signed-in user that still have to go out. Those of others wait for their owner. */
export async function fetchNextOperationBatch(limit = 1): Promise<OperationToSend[]> {
  if (!signedInUserId()) return [];
  return mongoStorage.find<OperationToSend>(
    { ...WAITING, ...ownOperations() },
    { sort: { op_timestamp: 1 }, limit },
    { op_timestamp: 0, op_status: 0 },
  );
}

export const updateOperationStatus = (_id: string, status: OperationStatus): Promise<number> =>
  mongoStorage.update({ _id }, { $set: { op_status: status } });

/** Removes what was processed, or everything that the signed-in user has in the queue. */
export async function clearOperations(all = false): Promise<number> {
  const removed = await mongoStorage.remove(
    { op_status: all ? { $exists: true } : OP_STATUS.PROCESSED, ...ownOperations() },
    true,
  );
  logger.info(`Cleared ${removed} operations.`);
  return removed;
}

export const countOperationsInQueue = (): Promise<number> => mongoStorage.count({ ...WAITING, ...ownOperations() });

const UUID = /[\da-f]{8}(?:-[\da-f]{4}){3}-[\da-f]{12}/gi;

/** By what the rows of a module's database are found that the server has not carried out the operations of. */
export async function idsOfUnsettledOperations(user: string, moduleId: string): Promise<string[]> {
  const { DRAFT, PENDING, RETRY, ERROR } = OP_STATUS;
  const operations = await mongoStorage.find({
    op_status: { $in: [DRAFT, PENDING, RETRY, ERROR] },
    op_user: { $in: [user.toUpperCase(), undefined] },
    op_module: { $in: [moduleId, undefined] },
  });
  return JSON.stringify(operations).match(UUID) ?? [];
}

/** Answers -1, and changes nothing, unless exactly one operation matches. */
async function changeOne(filter: Query, update: Update): Promise<number> {
  return (await mongoStorage.count(filter)) === 1 ? mongoStorage.update(filter, update) : -1;
}

export const updateOperationDraft = (filter: Query, update: Update): Promise<number> =>
  changeOne({ ...filter, op_status: OP_STATUS.DRAFT }, update);

export const commitOperationDraft = (filter: Query): Promise<number> =>
  changeOne({ ...filter, op_status: OP_STATUS.DRAFT }, { $set: { op_status: OP_STATUS.PENDING } });

export const revertCommitedOperation = (filter: Query): Promise<number> =>
  changeOne(
    { ...filter, op_status: { $in: [OP_STATUS.ERROR, OP_STATUS.PENDING] } },
    { $set: { op_status: OP_STATUS.DRAFT } },
  );

export async function checkOperationStatus(filter: Query): Promise<OperationStatus | undefined> {
  const [first] = await mongoStorage.find<QueuedOperation>(filter, { limit: 1 });
  return first?.op_status;
}
