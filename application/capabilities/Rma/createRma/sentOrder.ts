import type { Statement } from '../../../../device/sqlite';
import { DataAccess } from '../../../data/access';
import { ownOperations } from '../../../data/dispatcher';
import { writeRows } from '../core/writeRows';
import type { CreateRMADispatcherFrame } from './frame';

const MAKE_ROOM: Statement = {
  sql: 'CREATE TABLE IF NOT EXISTS kept_orders (correlation_id TEXT PRIMARY KEY, frame TEXT)',
};
const DROP_SETTLED: Statement = {
  sql: `DELETE FROM kept_orders WHERE NOT EXISTS
    (SELECT 1 FROM request WHERE user_def22 = correlation_id AND req_status = 'PENDING')`,
};

/**
 * Keeps what is sent of an order beside its rows until the server has taken it. The rows do not hold all of it, and a
 * cleared queue holds nothing.
 */
export const keepOrder = (frame: CreateRMADispatcherFrame): readonly Statement[] => [
  MAKE_ROOM,
  DROP_SETTLED,
  { sql: 'INSERT INTO kept_orders VALUES (?, ?)', parameters: [frame.mCorrelationId, JSON.stringify(frame)] },
];

/** What was sent of an RMA, while the phone still has it. */
export async function findSentOrder(mCorrelationId: string | null): Promise<CreateRMADispatcherFrame | undefined> {
  if (!mCorrelationId) return undefined;
  const [sent] = await DataAccess.mongo.find<CreateRMADispatcherFrame>({ mCorrelationId, ...ownOperations() });
  if (sent) return sent;
  const find = { sql: 'SELECT frame FROM kept_orders WHERE correlation_id = ?', parameters: [mCorrelationId] };
  const [kept] = (await writeRows([MAKE_ROOM, find])).at(-1)?.rows ?? [];
  return kept && JSON.parse(String(kept.frame));
}
