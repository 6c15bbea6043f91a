import { type AppThunk, sliceOf } from '../../../../../base/store';
import { t } from '../../../../../base/texts';
import { UserProfileService } from '../../../../data/userProfile';
import { sayItFailed } from '../../../../frame/requests/sayItFailed';
import { decodeNodeNames, encodeNodeName } from '../nodeNames';
import { favouritesSlice, isSame } from './slice';

const types = favouritesSlice.actions;

/** Removes the favourites when a screen opens or closes. */
export const clearCustomer = types.clearCustomerFavoriteNodes;

/** Loads the nodes that the user has marked with a star. Without a customer there are none. */
export const fetchCustomerFavoriteNodes =
  (customerId: string | undefined, report: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!customerId) return void dispatch(clearCustomer());
    const list = { customerId, report };
    dispatch(types.fetchCustomerFavoriteNodesRequest(list));
    const { signum } = getState().commonDataState.loggedUser;
    const { ok, payload } = await UserProfileService.fetchCustomerFavoriteNodesAsync(signum, customerId, report);
    const favoriteNodes = ok ? decodeNodeNames(payload ?? [], report) : undefined;
    dispatch(types.customerFavoriteNodesAnswer({ list, favoriteNodes }));
  };

/**
 * Changes the favourites on the server, then in the list as it is by then. If the server refuses, the list stays. A list
 * that could not be loaded is asked for again: the change tells nothing of the other nodes in it.
 */
const change =
  (
    customerId: string,
    report: string,
    send: (signum: string) => Promise<{ readonly ok: boolean }>,
    apply: (nodes: readonly string[]) => readonly string[],
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(types.changeCustomerFavoriteNodesRequest());
    const { ok } = await send(getState().commonDataState.loggedUser.signum);
    if (!ok) sayItFailed(t('SiteAnalytics.FavoriteList.NotChanged'), t('SiteAnalytics.FavoriteList.TryLater'));
    const { list: shown, error: isUnknown, favoriteNodes } = sliceOf(getState(), favouritesSlice).customer;
    const list = { customerId, report };
    if (isUnknown && isSame(list, shown)) return dispatch(fetchCustomerFavoriteNodes(customerId, report));
    dispatch(types.customerFavoriteNodesAnswer({ list, favoriteNodes: ok ? apply(favoriteNodes) : favoriteNodes }));
  };

export const addCustomerFavoriteNodesCollection = (customerId: string, report: string, nodes: readonly string[]) => {
  const encoded = nodes.map((node) => encodeNodeName(node, report));
  return change(
    customerId,
    report,
    (signum) => UserProfileService.addCustomerFavoriteNodesAsync(signum, customerId, report, encoded),
    (all) => [...new Set([...all, ...nodes])],
  );
};

export const deleteCustomerFavoriteNode = (customerId: string, report: string, node: string) =>
  change(
    customerId,
    report,
    (signum) =>
      UserProfileService.deleteCustomerFavoriteNodesAsync(signum, customerId, report, encodeNodeName(node, report)),
    (all) => all.filter((one) => one !== node),
  );
