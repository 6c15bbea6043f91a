import { clearQueue } from './clearQueue';
import { dispatcherSyncStart, dispatcherSyncStop } from './control';
import { ErrorHandlerDescriptor } from './ErrorHandlerDescriptor';
import {
  checkOperationStatus,
  commitOperationDraft,
  countUnsentOperations,
  eraseProcessedOperations,
  isBeingWritten,
  noteWritten,
  removeHidden,
  revertCommitedOperation,
  updateOperationDraft,
} from './ObjectStorage';
import { OP_STATUS } from './operations';
import { queueDraft, queueObject } from './queueObject';
import { inProgress, isActive } from './synchronization';
import { forgetSettled } from './unsettled';

export { ErrorHandlerDescriptor } from './ErrorHandlerDescriptor';
export { type DispatcherFrame, OP_STATUS, type OperationStatus, type QueuedOperation } from './operations';
export { ownOperations } from './owner';

/** The one way to send changes to the server: they are kept on the phone until it has them. */
export const Dispatcher = {
  start: dispatcherSyncStart,
  stop: dispatcherSyncStop,
  isActive,
  inProgress,
  queueObject,
  queueDraft,
  updateDraft: updateOperationDraft,
  commitDraft: commitOperationDraft,
  revertNotSent: revertCommitedOperation,
  checkStatus: checkOperationStatus,
  clearQueue,
  eraseProcessed: eraseProcessedOperations,
  countUnsent: countUnsentOperations,
  isBeingWritten,
  noteWritten,
  forgetSettled,
  removeHidden,
  ErrorHandlerDescriptor,
  SYNC_STATUS: OP_STATUS,
};
