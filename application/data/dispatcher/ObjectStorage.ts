import { Logger } from '../../../base/log/Logger';
import type { Query, Update } from '../../../device/documents';
import type { Statement } from '../../../device/sqlite';
import { mongoStorage } from '../access/mongoStorage';
import { getActiveModuleId } from '../modules/activeModule';
import type { ErrorHandlerDescriptor } from './ErrorHandlerDescriptor';
import { nextOperations } from './nextOperations';
import { type DispatcherFrame, OP_STATUS, type OperationStatus, type QueuedOperation } from './operations';
import { ownerOfNewOperation, ownOperations, signedInUserId } from './owner';

const logger = new Logger('ObjectStorage');

const WAITING = { op_status: { $in: [OP_STATUS.RETRY, OP_STATUS.PENDING] } };
/** All that has a place in the queue: the server has not answered it yet. */
const IN_LINE = { op_status: { $in: [OP_STATUS.RETRY, OP_STATUS.PENDING, OP_STATUS.DRAFT] } };

let newest: number | undefined;

async function newestInLine(): Promise<number> {
  const latest = { sort: { op_timestamp: -1 }, limit: 1 } as const;
  const [last] = await mongoStorage.find<QueuedOperation>({ ...IN_LINE, ...ownOperations() }, latest);
  return last?.op_timestamp ?? 0;
}

/** A clock that the network sets back, or that stood still, must not let a change overtake the order it is about. */
async function inOrder(): Promise<number> {
  newest = Math.max(newest ?? (await newestInLine()), Date.now());
  return newest;
}

/** The drafts of this run of the app whose rows are not there yet. */
const drafted = new Set<string>();

/** The rows of a draft are there: whatever keeps it from being committed, it counts as made. */
export const noteWritten = (_id: string): void => void drafted.delete(_id);

/** Whoever made it is still at the rows that it is about. */
export const isBeingWritten = ({ _id, op_status }: QueuedOperation): boolean =>
  op_status === OP_STATUS.DRAFT && drafted.has(_id);

export async function persistOperationObject<Frame extends DispatcherFrame>(
  frame: Frame,
  descriptor?: ErrorHandlerDescriptor,
  status: OperationStatus = OP_STATUS.PENDING,
  records: readonly string[] = [],
  statements?: readonly Statement[],
): Promise<QueuedOperation<Frame>> {
  const op_user = ownerOfNewOperation();
  const op_module = await getActiveModuleId();
  const op_timestamp = await inOrder();
  const stored = await mongoStorage.insert({
    ...frame,
    op_timestamp,
    op_status: status,
    op_user,
    op_module,
    op_statements: statements,
    op_records: records.length > 0 ? records : undefined,
    error_handler_descriptor: descriptor,
  });
  if (status === OP_STATUS.DRAFT) drafted.add(stored._id);
  return stored;
}

const MANY = 500;

/**
 * The signed-in user's operations whose turn it is, oldest first, and behind them those that have `failed`. The
 * operations of other users wait for their owner.
 */
export async function fetchNextOperationBatch(
  limit = 1,
  failed: ReadonlySet<string> = new Set(),
): Promise<QueuedOperation[]> {
  if (!signedInUserId()) return [];
  const query = { ...IN_LINE, ...ownOperations() };
  const line: QueuedOperation[] = [];
  // Seldom more than one look: only where somebody has to wait does it take those behind them.
  for (let size = limit + failed.size; ; size = MANY) {
    const more = await mongoStorage.find<QueuedOperation>(query, {
      sort: { op_timestamp: 1 },
      skip: line.length,
      limit: size,
    });
    line.push(...more);
    const next = nextOperations(line, limit, failed);
    const isFull = next.length === limit && !next.some(({ _id }) => failed.has(_id));
    if (isFull || more.length < size) return next;
  }
}

const refused = (refusal?: string) => ({ op_refusal: refusal, op_isUntold: true });
const SETTLED = { op_statements: undefined };

export const updateOperationStatus = (_id: string, status: OperationStatus, refusal?: string): Promise<number> =>
  mongoStorage.update(
    { _id },
    {
      $set: {
        op_status: status,
        ...(status === OP_STATUS.ERROR && refused(refusal)),
        ...(status === OP_STATUS.PROCESSED && SETTLED),
      },
    },
  );

/** Keeps operations from the server for good, all or none. */
export const withdrawOperations = (operations: readonly QueuedOperation[], reason: string): Promise<number> =>
  mongoStorage.update(
    { _id: { $in: operations.map(({ _id }) => _id) } },
    { $set: { op_status: OP_STATUS.ERROR, op_isWithdrawn: true, ...refused(reason) } },
    { multi: true },
  );

export const findUntoldRefusals = (): Promise<QueuedOperation[]> =>
  mongoStorage.find<QueuedOperation>({ op_status: OP_STATUS.ERROR, op_isUntold: true, ...ownOperations() });

export const noteRefusalTold = (_id: string): Promise<number> =>
  mongoStorage.update({ _id }, { $set: { op_isUntold: undefined } });

/** Those that stand in the rows, and are to stand in the next database as well. */
export const findStandingRefusals = (): Promise<QueuedOperation[]> =>
  mongoStorage.find<QueuedOperation>({
    op_status: OP_STATUS.ERROR,
    op_isUntold: { $exists: false },
    op_statements: { $exists: true },
    ...ownOperations(),
  });

export const noteRefusalSettled = (_id: string): Promise<number> => mongoStorage.update({ _id }, { $set: SETTLED });

/** Removes what was processed of the signed-in user's queue, or the operations that are given. */
export async function clearOperations(operations?: readonly QueuedOperation[]): Promise<number> {
  const those = operations ? { _id: { $in: operations.map(({ _id }) => _id) } } : { op_status: OP_STATUS.PROCESSED };
  const removed = await mongoStorage.remove({ ...those, ...ownOperations() }, true);
  logger.info(`Cleared ${removed} operations.`);
  return removed;
}

/** Whoever used this phone before: what the server has of them need not be found here, names and addresses included. */
export async function eraseProcessedOperations(): Promise<void> {
  await mongoStorage.remove({ op_status: OP_STATUS.PROCESSED }, true);
  await mongoStorage.eraseRemoved();
}

/** Everything that the signed-in user has in the queue, drafts included, oldest first. */
export const findOwnOperations = (): Promise<QueuedOperation[]> =>
  mongoStorage.find<QueuedOperation>(
    { op_status: { $exists: true }, ...ownOperations() },
    { sort: { op_timestamp: 1 } },
  );

/** Whether the server has not answered it yet. */
export const isUnsent = ({ op_status }: QueuedOperation): boolean =>
  IN_LINE.op_status.$in.some((one) => one === op_status);

export const countUnsentOperations = (): Promise<number> => mongoStorage.count({ ...IN_LINE, ...ownOperations() });

export const countOperationsInQueue = (): Promise<number> => mongoStorage.count({ ...WAITING, ...ownOperations() });

/** What was done on a module's database and the server has not carried out, oldest first. */
export const findUnsettledOperations = (user: string, moduleId: string): Promise<QueuedOperation[]> =>
  mongoStorage.find<QueuedOperation>(
    {
      op_status: { $in: [...IN_LINE.op_status.$in, OP_STATUS.ERROR] },
      op_user: { $in: [user.toUpperCase(), undefined] },
      op_module: { $in: [moduleId, undefined] },
    },
    { sort: { op_timestamp: 1 } },
  );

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
    { $set: { op_status: OP_STATUS.DRAFT, op_refusal: undefined, op_isWithdrawn: undefined, op_isUntold: undefined } },
  );

export async function checkOperationStatus(filter: Query): Promise<OperationStatus | undefined> {
  const [first] = await mongoStorage.find<QueuedOperation>(filter, { limit: 1 });
  return first?.op_status;
}
