import { createRma } from './createRma';
import { editLine } from './editLine';
import type { Frame, Operation } from './operation';
import { requestCancellation, requestChange } from './requestEvent';
import { requestPickUp } from './requestPickUp';

export type { Frame } from './operation';

const CHANGE_OR_CANCEL = '50000000-0000-0000-0000-000000000002';

/** All operations that the back end knows, by form and button. */
const OPERATIONS: Readonly<Record<string, Operation>> = {
  '10000000-0000-0000-0000-000000000000 Save': createRma,
  '20000000-0000-0000-0000-000000000001 Save': requestPickUp,
  '40000000-0000-0000-0000-000000000001 Save': editLine,
  [`${CHANGE_OR_CANCEL} RequestChange`]: requestChange,
  [`${CHANGE_OR_CANCEL} RequestCancel`]: requestCancellation,
};

/** Records an unknown operation, and changes nothing. */
const UNKNOWN: Operation = { name: 'unknown', decide: async () => ({ changes: [] }) };

export const operationOf = ({ formId, buttonId }: Frame) => OPERATIONS[`${formId} ${buttonId}`] ?? UNKNOWN;
