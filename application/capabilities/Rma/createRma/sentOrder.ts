import { DataAccess } from '../../../data/access';
import { ownOperations } from '../../../data/dispatcher';
import type { CreateRMADispatcherFrame } from './frame';

/** What was sent of an RMA, while the queue still holds it. */
export async function findSentOrder(mCorrelationId: string | null): Promise<CreateRMADispatcherFrame | undefined> {
  if (!mCorrelationId) return undefined;
  const [sent] = await DataAccess.mongo.find<CreateRMADispatcherFrame>({ mCorrelationId, ...ownOperations() });
  return sent;
}
