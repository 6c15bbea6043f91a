import type { Statement } from '../../../device/sqlite';
import type { ErrorHandlerDescriptor } from './ErrorHandlerDescriptor';

export const OP_STATUS = {
  /** Stays on the phone until somebody commits it. */
  DRAFT: 'draft',
  PENDING: 'pending',
  PROCESSED: 'processed',
  /** Refused by the platform for good. */
  ERROR: 'error',
  /** Got no answer that decides, and is sent again as it is. */
  RETRY: 'retry',
} as const;
export type OperationStatus = (typeof OP_STATUS)[keyof typeof OP_STATUS];

/** What a feature wants the server to do. The queue posts it as it is and looks at nothing in it. */
export type DispatcherFrame = object;

/**
 * What the queue adds to a frame. None of it is posted. The name of a new field begins with `op_`, too. Together they
 * say what has become of an operation:
 *
 *   op_status        and
 *   draft                             it waits for its rows
 *   pending, retry                    it waits to be sent
 *   processed        op_statements    an order: accepted, but it has no number yet
 *                    -                the server has carried it out, or will
 *   error            op_isUntold      refused, and its rows do not show that yet
 *                    op_statements    refused, and its rows show that
 *                    -                refused, and no row shows that any more
 *
 * With `op_isWithdrawn` it was the user who refused it, not the server. `op_isCleared` hides it from the user's list; it
 * is removed when its `op_statements` would go, or a week after its last status if somebody else signs in.
 */
export interface QueueFields {
  readonly op_timestamp: number;
  readonly op_status: OperationStatus;
  /** When an answer of the server, or a withdrawal, gave it this status. Older versions did not note it. */
  readonly op_statusSince?: number;
  /** Whose operation it is. Older versions did not note it: their operations count as the signed-in user's. */
  readonly op_user?: string;
  /** The module whose database holds the changed rows. */
  readonly op_module?: string;
  readonly error_handler_descriptor?: ErrorHandlerDescriptor;
  /**
   * Statements that write the change into a new database, whatever became of the old one. They go once the server has
   * the change. Those of an order stay until it has its number, or until no row shows its refusal any more.
   */
  readonly op_statements?: readonly Statement[];
  /** What the operation is about. An earlier one on the same records always goes out first. */
  readonly op_records?: readonly string[];
  readonly op_refusal?: string;
  /** The user kept it from the server. */
  readonly op_isWithdrawn?: boolean;
  /** The changed rows do not show the refusal yet. */
  readonly op_isUntold?: boolean;
  /** The user has cleared it from the list. It is only kept for a new database, which lacks its rows. */
  readonly op_isCleared?: boolean;
}

export type QueuedOperation<Frame = DispatcherFrame> = Frame & QueueFields & { readonly _id: string };

/** An order makes rows that nobody else brings back. All other changes can be undone, and say how (`undo`). */
export const isOrder = ({ error_handler_descriptor }: QueuedOperation): boolean =>
  error_handler_descriptor !== undefined && !error_handler_descriptor.undo;

/** What is posted. A newer version may have queued the operation, with fields that this one does not know. */
export const frameOf = (operation: QueuedOperation): DispatcherFrame =>
  Object.fromEntries(
    Object.entries(operation).filter(([name]) => !/^(op_.*|_id|error_handler_descriptor)$/.test(name)),
  );

/** What the log may say of an operation: the log leaves the phone, and a frame holds names and addresses. */
export function describeOperation(operation: QueuedOperation): string {
  const { _id, formId = '', buttonId = '' } = operation as QueuedOperation<Readonly<Record<string, unknown>>>;
  return `${_id} (${formId} ${buttonId})`;
}
