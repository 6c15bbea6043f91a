import type { Statement } from '../../../device/sqlite';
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
  /**
   * What a new database needs to show the change, whatever became of the one that it was made in. Gone once the server
   * has carried it out, or no row shows its refusal any more.
   */
  readonly op_statements?: readonly Statement[];
  /** What the operation is about. Nothing overtakes an earlier one that is about the same. */
  readonly op_records?: readonly string[];
  /** Why the platform refused it. */
  readonly op_refusal?: string;
  /** It was its user who kept it from the server. */
  readonly op_isWithdrawn?: boolean;
  /** The refusal does not stand in the changed rows yet. */
  readonly op_isUntold?: boolean;
}

export type QueuedOperation<Frame = DispatcherFrame> = Frame & QueueFields & { readonly _id: string };

export function frameOf(operation: QueuedOperation): DispatcherFrame {
  const {
    _id,
    op_timestamp,
    op_status,
    op_user,
    op_module,
    op_statements,
    op_records,
    op_refusal,
    op_isWithdrawn,
    op_isUntold,
    error_handler_descriptor,
    ...frame
  } = operation;
  return frame;
}

/** What the log may tell of an operation: it leaves the phone, and a frame holds names and addresses. */
export function describeOperation(operation: QueuedOperation): string {
  const { _id, formId = '', buttonId = '' } = operation as QueuedOperation<Readonly<Record<string, unknown>>>;
  return `${_id} (${formId} ${buttonId})`;
}
