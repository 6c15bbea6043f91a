import { getStore } from '../../../../../base/holders/storeHolder';
import { useSlice } from '../../../../../base/hooks';
import type { ServiceResponse } from '../../../../frame/requests/ServiceResponse';
import { mayRetest } from '../constants';
import { sayOrderFailed } from '../failures';
import type { OnDemandJob } from '../records';
import { keyOf, nodeJobsSlice } from './slice';

/** Whether a node may be tested again. Where nobody can tell, it may not. */
export const useMayRetest = (customerId: string, node: string): boolean =>
  mayRetest(useSlice(nodeJobsSlice).statuses[keyOf(customerId, node)]);

/**
 * Waits for what becomes of an order. All screens learn of an accepted one, and the user of a refused one, also when the
 * screen that it came from is closed by then.
 */
export async function outcomeOf(
  order: Promise<ServiceResponse<OnDemandJob>>,
  customerId: string,
  nodes: readonly string[],
): Promise<OnDemandJob | undefined> {
  const { payload: job } = await order;
  if (job) getStore()?.dispatch(nodeJobsSlice.actions.ordered({ customerId, nodes }));
  else sayOrderFailed(nodes);
  return job;
}
