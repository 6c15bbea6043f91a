import { ProduceServiceResponse } from '../../frame/requests/ProduceServiceResponse';
import type { Answer } from '../../frame/requests/Request';
import type { ServiceResponse } from '../../frame/requests/ServiceResponse';
import { failedResponse, JSON_BOTH_WAYS, logger, type ProfileCall, sendToProfile } from './profileRequest';
import type { LastSubmittedNodes, VswrOrReturnLossSelection } from './records';

async function produced<Payload>(name: string, call: ProfileCall): Promise<ServiceResponse<Payload>> {
  logger.debug(`${name}: making request to API`);
  try {
    return await ProduceServiceResponse<Payload>(await sendToProfile(call));
  } catch (error) {
    return failedResponse(error);
  }
}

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

/** Offline the answer is a record that is neither of the two choices. */
export async function getUserVswrOrReturnLossSelectionParameter(signum: string): Promise<unknown> {
  const answer = await sendToProfile({ path: ['siteanalytics', signum], headers: JSON_BOTH_WAYS });
  return answer.json();
}

export const fetchCustomerFavoriteNodesAsync = (signum: string, customer: string, report: string) =>
  produced<readonly string[]>('fetchCustomerFavoriteNodesAsync', {
    path: ['favoriteNodes', signum, customer, report],
    headers: JSON_BOTH_WAYS,
  });

export const addCustomerFavoriteNodesAsync = (
  signum: string,
  customer: string,
  report: string,
  nodes: readonly string[],
) =>
  produced('addCustomerFavoriteNodesAsync', {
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
  produced<LastSubmittedNodes>('getLastSubmittedNodes', { path: ['lastSubmittedNodes', signum] });

export const setLastSubmittedNodes = (customer: string, nodes: readonly string[], signum: string) =>
  produced('setLastSubmittedNodes', {
    method: 'PUT',
    path: ['lastSubmittedNodes', signum],
    headers: JSON_BOTH_WAYS,
    body: { customer, nodes },
  });
