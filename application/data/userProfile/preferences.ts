import type { Answer } from '../../frame/requests/Request';
import { callProfile, JSON_BOTH_WAYS, logger, sendToProfile } from './profileRequest';
import type { LastSubmittedNodes, VswrOrReturnLossSelection } from './records';

export async function saveUserVswrOrReturnLossSelectionParameter(
  value: VswrOrReturnLossSelection,
  signum: string,
): Promise<void> {
  await sendToProfile({
    method: 'POST',
    path: ['siteanalytics', signum],
    headers: JSON_BOTH_WAYS,
    body: { vswrOrReturnLossSelection: value },
  });
}

/** Offline it answers a record that is neither of the two choices. */
export async function getUserVswrOrReturnLossSelectionParameter(signum: string): Promise<unknown> {
  const answer = await sendToProfile({ path: ['siteanalytics', signum], headers: JSON_BOTH_WAYS });
  return answer.json();
}

export const fetchCustomerFavoriteNodesAsync = (signum: string, customer: string, report: string) =>
  callProfile<readonly string[]>({
    path: ['favoriteNodes', signum, customer, report],
    headers: JSON_BOTH_WAYS,
  });

export const addCustomerFavoriteNodesAsync = (
  signum: string,
  customer: string,
  report: string,
  nodes: readonly string[],
) =>
  callProfile({
    method: 'PUT',
    path: ['favoriteNodes', signum],
    headers: JSON_BOTH_WAYS,
    body: { customer, report, nodes },
  });

export function deleteCustomerFavoriteNodesAsync(
  signum: string,
  customer: string,
  report: string,
  node: string,
): Promise<Answer> {
  logger.debug('deleteCustomerFavoriteNodesAsync: making request to API');
  return sendToProfile({
    method: 'DELETE',
    path: ['favoriteNodes', signum, customer, report, node],
    headers: JSON_BOTH_WAYS,
  });
}

export const getLastSubmittedNodes = (signum: string) =>
  callProfile<LastSubmittedNodes>({ path: ['lastSubmittedNodes', signum] });

export const setLastSubmittedNodes = (customer: string, nodes: readonly string[], signum: string) =>
  callProfile({
    method: 'PUT',
    path: ['lastSubmittedNodes', signum],
    headers: JSON_BOTH_WAYS,
    body: { customer, nodes },
  });
