import type { Statement } from '../../../../device/sqlite';
import { DataAccess } from '../../../data/access';
import { ErrorHandlerDescriptor, ownOperations } from '../../../data/dispatcher';
import { writeRows } from '../core/writeRows';
import type { CreateRMADispatcherFrame } from './frame';

const MAKE_ROOM: Statement = {
  sql: 'CREATE TABLE IF NOT EXISTS kept_orders (correlation_id TEXT PRIMARY KEY, frame TEXT)',
};
const DROP_SETTLED: Statement = {
  sql: `DELETE FROM kept_orders WHERE NOT EXISTS
    (SELECT 1 FROM request WHERE user_def22 = correlation_id AND req_status = 'PENDING')`,
};

/** Finds the row of an order that was refused or withdrawn. */
export const orderedRow = new ErrorHandlerDescriptor(
  'request',
  'content.correlationId',
  'user_def22',
  false,
  undefined,
  "request_id < '0' AND req_status = 'PENDING'",
);

/**
 * If the answer to an order is lost and the user then clears the queue, the order is marked as withdrawn. But it may
 * have arrived. Once the server gives it a number, this trigger removes the mark.
 */
const BELIEVE_THE_SERVER: Statement = {
  sql: `CREATE TRIGGER IF NOT EXISTS kept_numbered AFTER UPDATE OF request_id ON request
    WHEN old.request_id < '0' AND new.request_id > '0' BEGIN
      UPDATE request SET cust_error_status = NULL, cust_error_message = NULL WHERE rowid = new.rowid;
    END`,
};

/**
 * Keeps what is sent of an order in the database until the server has accepted it. The rows lack some of it, and the
 * queue may be cleared.
 */
export const keepOrder = (frame: CreateRMADispatcherFrame): readonly Statement[] => [
  BELIEVE_THE_SERVER,
  MAKE_ROOM,
  DROP_SETTLED,
  { sql: 'INSERT OR IGNORE INTO kept_orders VALUES (?, ?)', parameters: [frame.mCorrelationId, JSON.stringify(frame)] },
];

/** What was sent of an RMA, as long as the phone still has it. */
export async function findSentOrder(mCorrelationId: string | null): Promise<CreateRMADispatcherFrame | undefined> {
  if (!mCorrelationId) return undefined;
  const [sent] = await DataAccess.mongo.find<CreateRMADispatcherFrame>({ mCorrelationId, ...ownOperations() });
  if (sent) return sent;
  const find = { sql: 'SELECT frame FROM kept_orders WHERE correlation_id = ?', parameters: [mCorrelationId] };
  const [kept] = (await writeRows([MAKE_ROOM, find])).at(-1)?.rows ?? [];
  return kept && JSON.parse(String(kept.frame));
}
