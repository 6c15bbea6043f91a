import type { Statement } from '../../../device/sqlite';

/** Names the local rows that show it when the server refuses an operation. */
export class ErrorHandlerDescriptor {
  readonly syncErrorStatusColumn = 'cust_error_status';
  readonly syncErrorMessageColumn = 'cust_error_message';

  constructor(
    readonly tableName: string,
    /** The path through the frame to the id of the row. With `multi` it leads through a list, to several ids. */
    readonly idPath: string,
    readonly idColumn: string,
    readonly multi = false,
    /**
     * Undoes the change on the phone when the server refuses it, or when the user withdraws it before it is sent. Every
     * change needs these statements. The queue takes an operation without them for an order: its rows stay, and read as
     * refused.
     */
    readonly undo?: readonly Statement[],
    /** A condition that the row must meet as well. A row that the server has taken over may show no refusal any more. */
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
