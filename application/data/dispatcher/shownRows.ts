/** What becomes of an operation stands in the rows that its descriptor names. This file has the SQL for it. */
import type { Database, Statement } from '../../../device/sqlite';
import { getDescriptor, getIdValue } from './ErrorHandlerDescriptor';
import { OP_STATUS, type QueuedOperation } from './operations';

const STATUS = 'DispatcherError';

/** Where the phone shows that an operation was refused: the table, the condition for a row, and the rows' ids. */
function shownIn(operation: QueuedOperation) {
  const { error_handler_descriptor } = operation;
  if (!error_handler_descriptor) return undefined;
  const described = { ...operation, error_handler_descriptor };
  const columns = getDescriptor(described);
  const value = getIdValue(described);
  // A frame may hold an id as a number. The columns hold texts, which no number matches.
  const ids = (Array.isArray(value) ? value : [value]).filter(Boolean).map(String);
  return { ...columns, where: `${columns.idColumn} = ? AND ${error_handler_descriptor.isWaiting ?? 'TRUE'}`, ids };
}

/** Marks the rows of an operation as refused. */
function refusalOf(operation: QueuedOperation): Statement[] {
  const shown = shownIn(operation);
  if (!shown) return [];
  const { tableName, syncErrorStatusColumn, syncErrorMessageColumn, where, ids } = shown;
  const sql = `UPDATE ${tableName} SET ${syncErrorStatusColumn} = ?, ${syncErrorMessageColumn} = ? WHERE ${where}`;
  return ids.map((id) => ({ sql, parameters: [STATUS, operation.op_refusal ?? '', id] }));
}

/** Finds the rows that the operation is about, whatever they show. */
export function findRows(operation: QueuedOperation): Statement[] {
  const { tableName, idColumn, ids = [] } = shownIn(operation) ?? {};
  return ids.map((id) => ({ sql: `SELECT 1 FROM ${tableName} WHERE ${idColumn} = ?`, parameters: [id] }));
}

/** Finds the rows that are still marked as refused, or that still wait for the server to carry out an order. */
export function findStandingRows(operation: QueuedOperation): Statement[] {
  const shown = shownIn(operation);
  if (!shown) return [];
  const { tableName, syncErrorStatusColumn, where, ids } = shown;
  const isMarked = operation.op_status === OP_STATUS.ERROR ? `${syncErrorStatusColumn} = '${STATUS}'` : 'TRUE';
  return ids.map((id) => ({ sql: `SELECT 1 FROM ${tableName} WHERE ${where} AND ${isMarked}`, parameters: [id] }));
}

/**
 * What to do with the rows of a refused or withdrawn operation, step by step. A withdrawn change is undone where it can
 * be. If the server has changed its tables, one step may fail, and the next must still be done.
 */
export function endOf(operation: QueuedOperation): readonly (readonly Statement[])[] {
  const { error_handler_descriptor, op_isWithdrawn, op_statements = [] } = operation;
  if (!error_handler_descriptor) return [];
  const { undo } = error_handler_descriptor;
  if (undo && op_isWithdrawn) return [undo];
  // The rows may be lost. They are written again, or nobody would hear of the refusal.
  return [undo ?? op_statements, refusalOf(operation)].filter(({ length }) => length > 0);
}

export async function findsAny(database: Database, questions: readonly Statement[]): Promise<boolean> {
  for (const { sql, parameters } of questions) {
    if ((await database.run(sql, parameters)).rows.length > 0) return true;
  }
  return false;
}
