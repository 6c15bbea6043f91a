import type { Statement } from '../../../device/sqlite';

/** Names the local rows that show a refusal of an operation by the server. */
export class ErrorHandlerDescriptor {
  readonly syncErrorStatusColumn = 'cust_error_status';
  readonly syncErrorMessageColumn = 'cust_error_message';

  constructor(
    readonly tableName: string,
    /** Leads through the frame to the value that identifies the row; with `multi` through a list to one for each. */
    readonly idPath: string,
    readonly idColumn: string,
    readonly multi = false,
    /**
     * Takes the change off the phone again when the server refuses it, or when its user withdraws it unsent. Without it
     * the rows of a withdrawn one read as refused.
     */
    readonly undo?: readonly Statement[],
    /** What the row is like until the server has taken it over. From then on it shows no refusal. */
    readonly isWaiting?: string,
  ) {}
}

interface WithDescriptor {
  readonly error_handler_descriptor: ErrorHandlerDescriptor;
}

export function getDescriptor({ error_handler_descriptor }: WithDescriptor) {
  const { tableName, idColumn, syncErrorStatusColumn, syncErrorMessageColumn } = error_handler_descriptor;
  return { tableName, idColumn, syncErrorStatusColumn, syncErrorMessageColumn };
}

function valueAt(value: unknown, [name, ...deeper]: readonly string[]): unknown {
  if (name === undefined) return value;
  if (Array.isArray(value)) return value.map((element) => valueAt(element, [name, ...deeper]));
  return valueAt((value as Record<string, unknown> | null | undefined)?.[name], deeper);
}

export const getIdValue = (operation: WithDescriptor): unknown =>
  valueAt(operation, operation.error_handler_descriptor.idPath.split('.'));
