import { getStore } from '../../../../../base/holders/storeHolder';
import { useSlice } from '../../../../../base/hooks';
import type { ServiceResponse } from '../../../../frame/requests/ServiceResponse';
import { mayRetest } from '../constants';
import { sayOrderFailed } from '../failures';
import type { OnDemandJob } from '../records';
import { keyOf, nodeJobsSlice } from './slice';

/** Whether a node may be tested again. If its state is not known, it may not. */
export const useMayRetest = (customerId: string, node: string): boolean =>
  mayRetest(useSlice(nodeJobsSlice).statuses[keyOf(customerId, node)]);

/**
 * Waits for the answer to an order. If it was accepted, all screens learn of it. If it was refused, the user does, even
 * if the screen of the order is closed by then.
 */
export async function outcomeOf(
  order: Promise<ServiceResponse<OnDemandJob>>,
  customerId: string,
  nodes: readonly string[],
): Promise<OnDemandJob | undefined> {
  const { payload: job } = await order;
  if (job) getStore()?.dispatch(nodeJobsSlice.actions.ordered({ customerId, nodes }));
  else void sayOrderFailed(nodes);
  return job;
}
