import type { Statement } from '../../../device/sqlite';
import type { ErrorHandlerDescriptor } from './ErrorHandlerDescriptor';
import { persistOperationObject } from './ObjectStorage';
import { offlineModeNotices } from './offlineModeNotices';
import { type DispatcherFrame, OP_STATUS, type OperationStatus, type QueuedOperation } from './operations';
import { isActive } from './synchronization';

async function queue<Frame extends DispatcherFrame>(
  frame: Frame,
  descriptor: ErrorHandlerDescriptor | undefined,
  status: OperationStatus,
  records: string | readonly string[] = [],
  statements?: readonly Statement[],
): Promise<QueuedOperation<Frame>> {
  const stored = await persistOperationObject(frame, descriptor, status, [records].flat(), statements);
  if (!isActive()) offlineModeNotices.showOfflineModeWithDataToSend();
  return stored;
}

/**
 * Keeps an operation until the server has it. Once this resolves, the operation cannot get lost.
 * `record` names what it is about, such as the id of one or several orders. Operations on the same record arrive in the
 * order in which they were queued, whatever happens on the way. Others may overtake them.
 */
export const queueObject = <Frame extends DispatcherFrame>(
  frame: Frame,
  descriptor?: ErrorHandlerDescriptor,
  record?: string | readonly string[],
) => queue(frame, descriptor, OP_STATUS.PENDING, record);

/**
 * Keeps an operation that goes out once it is committed. Until then, later ones on the same record wait behind it.
 * `statements` write its rows into a database that lacks them, and change nothing in one that has them.
 */
export const queueDraft = <Frame extends DispatcherFrame>(
  frame: Frame,
  status: OperationStatus = OP_STATUS.DRAFT,
  descriptor?: ErrorHandlerDescriptor,
  record?: string | readonly string[],
  statements?: readonly Statement[],
) => queue(frame, descriptor, status, record, statements);
