import type { ErrorHandlerDescriptor } from './ErrorHandlerDescriptor';

export const OP_STATUS = {
  /** Kept on the device until somebody commits it. */
  DRAFT: 'draft',
  PENDING: 'pending',
  PROCESSED: 'processed',
  /** Refused by the platform for good. */
  ERROR: 'error',
  /** Did not reach the dispatcher; sent again. */
  RETRY: 'retry',
} as const;
export type OperationStatus = (typeof OP_STATUS)[keyof typeof OP_STATUS];

/** What a feature wants the server to do. Posted as it was queued; the queue looks at nothing in it. */
export type DispatcherFrame = object;

/** What the queue adds to a frame. None of it is posted. */
export interface QueueFields {
  readonly op_timestamp: number;
  readonly op_status: OperationStatus;
  /** Whose operation it is. Those queued by older versions lack it and count as the signed-in user's. */
  readonly op_user?: string;
  /** The module whose database holds the changed rows. */
  readonly op_module?: string;
  readonly error_handler_descriptor?: ErrorHandlerDescriptor;
}

export type QueuedOperation<Frame = DispatcherFrame> = Frame & QueueFields & { readonly _id: string };

/** An operation as a batch hands it out. */
export type OperationToSend = Omit<QueueFields, 'op_timestamp' | 'op_status'> & { readonly _id: string };

export function frameOf(operation: OperationToSend): DispatcherFrame {
  const { _id, op_user, op_module, error_handler_descriptor, ...frame } = operation;
  return frame;
}
