import type { ErrorHandlerDescriptor } from './ErrorHandlerDescriptor';
import { persistOperationObject } from './ObjectStorage';
import { offlineModeNotices } from './offlineModeNotices';
import { type DispatcherFrame, OP_STATUS, type OperationStatus, type QueuedOperation } from './operations';
import { isActive } from './synchronization';

async function queue<Frame extends DispatcherFrame>(
  frame: Frame,
  descriptor: ErrorHandlerDescriptor | undefined,
  status: OperationStatus,
): Promise<QueuedOperation<Frame>> {
  const stored = await persistOperationObject(frame, descriptor, status);
  if (!isActive()) offlineModeNotices.showOfflineModeWithDataToSend();
  return stored;
}

/** Keeps an operation until the server has it. It is safe once this resolves. */
export const queueObject = <Frame extends DispatcherFrame>(frame: Frame, descriptor?: ErrorHandlerDescriptor) =>
  queue(frame, descriptor, OP_STATUS.PENDING);

export const queueDraft = <Frame extends DispatcherFrame>(frame: Frame, status: OperationStatus = OP_STATUS.DRAFT) =>
  queue(frame, undefined, status);
