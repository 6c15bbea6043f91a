import { createRma } from './createRma';
import type { Frame, Operation } from './operation';

export type { Frame } from './operation';

/** Takes note of the operation, which changes nothing. */
const noted: Operation = async () => ({ changes: [] });

const CHANGE_OR_CANCEL = '50000000-0000-0000-0000-000000000002';

/** What users can ask for, by form and button. */
const OPERATIONS: Readonly<Record<string, { readonly name: string; readonly operation: Operation }>> = {
  '10000000-0000-0000-0000-000000000000 Save': { name: 'create an RMA', operation: createRma },
  '20000000-0000-0000-0000-000000000001 Save': { name: 'request a pick-up', operation: noted },
  '40000000-0000-0000-0000-000000000001 Save': { name: 'edit a line', operation: noted },
  [`${CHANGE_OR_CANCEL} RequestChange`]: { name: 'request a change', operation: noted },
  [`${CHANGE_OR_CANCEL} RequestCancel`]: { name: 'request a cancellation', operation: noted },
};

export const operationOf = ({ formId, buttonId }: Frame) =>
  OPERATIONS[`${formId} ${buttonId}`] ?? { name: 'unknown', operation: noted };
