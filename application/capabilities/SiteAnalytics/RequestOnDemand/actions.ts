import { type Navigation, routeTo } from '../../../../base/navigation';
import { trackEvent } from '../../../../base/statistics';
import { type AppState, type AppThunk, sliceOf } from '../../../../base/store';
import { requiredArray, type Validator } from '../../../../components/Validators';
import { UserProfileService } from '../../../data/userProfile';
import { navigateAboveMenu } from '../../../frame/actions/CommonActions';
import { countedBy } from '../../../frame/actions/counted';
import { sayItFailed } from '../../../frame/requests/sayItFailed';
import { inputActions } from '../../../frame/slices/inputs';
import { COLLECTION, type Collection, SITE_ANALYTICS_EVENT_CATEGORY } from '../core/constants';
import { fetchOfferedCustomers, lastCustomerOf, rememberCustomer } from '../core/customers/offered';
import { fetchCustomerFavoriteNodes } from '../core/favourites/actions';
import { favouritesSlice } from '../core/favourites/slice';
import { outcomeOf } from '../core/nodeJobs';
import { splitNodeName } from '../core/nodeNames';
import { SiteAnalyticsService } from '../core/SiteAnalyticsService';
import { requestOnDemandSlice } from './slice';

const types = requestOnDemandSlice.actions;
const counted = countedBy(requestOnDemandSlice, types.LOADING);
const { changeInput, updateInputValue } = inputActions(types);

export const NODE_VALIDATORS: readonly Validator[] = [(nodes) => requiredArray(nodes, 'Commons.FieldCanNotBeEmpty')];

const formOf = (state: AppState) => {
  const { customers = [], inputs } = sliceOf(state, requestOnDemandSlice);
  return {
    customer: customers.find(({ id }) => id === inputs.customer.value),
    report: inputs.chooseOnDemandReport.value,
    nodes: inputs.eNode.value,
  };
};

export const chooseNodes = (nodes: readonly string[]) => changeInput('eNode', nodes, NODE_VALIDATORS);

const loadCustomers = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { payload } = await fetchOfferedCustomers(({ available }) => !available);
  if (!payload) return void dispatch(types.error());
  const customer = await lastCustomerOf(payload.customers);
  dispatch(types.INITALIZE_CUSTOMERS(payload));
  dispatch(updateInputValue('customer', customer?.id));
  await dispatch(fetchCustomerFavoriteNodes(customer?.id, formOf(getState()).report));
};

/** Loads the customers and chooses the one that the user chose last. */
export const initalizeCustomers = () => counted(loadCustomers());

/** Nodes belong to one customer and one kind of collection. When one of these changes, the user chooses nodes anew. */
const afterChange = (): AppThunk<Promise<void>> => (dispatch, getState) => {
  dispatch(chooseNodes([]));
  const { customer, report } = formOf(getState());
  return dispatch(fetchCustomerFavoriteNodes(customer?.id, report));
};

export const chooseCustomer =
  (id: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(updateInputValue('customer', id));
    await Promise.all([rememberCustomer(id), dispatch(afterChange())]);
  };

export const chooseReport =
  (report: Collection): AppThunk<Promise<void>> =>
  (dispatch) => {
    dispatch(updateInputValue('chooseOnDemandReport', report));
    return dispatch(afterChange());
  };

export const addFavoriteNodesToDemand = (): AppThunk => (dispatch, getState) =>
  dispatch(chooseNodes(sliceOf(getState(), favouritesSlice).customer.favoriteNodes));

export const clearForm = (): AppThunk<Promise<unknown>> => (dispatch) => {
  dispatch(types.CLEAR_FORM());
  return dispatch(initalizeCustomers());
};

interface Order {
  readonly nodes: readonly string[];
  readonly typeOfCollection: string;
}

/** What the form sends. To refresh a list of nodes, the order names the system that manages the chosen node. */
function orderOf(report: Collection, nodes: readonly string[]): Order | undefined {
  if (report !== COLLECTION.REFRESH_NODE_LIST) return { nodes, typeOfCollection: report };
  const chosen = splitNodeName(nodes[0] ?? '');
  return chosen && { nodes: [chosen.node], typeOfCollection: `${report} ${chosen.source}` };
}

const submit =
  (navigation: Navigation): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { customer, report, nodes } = formOf(getState());
    const order = orderOf(report, nodes);
    if (!customer || !order) return sayItFailed();
    const { id, name } = customer;
    if (name) {
      trackEvent({ category: SITE_ANALYTICS_EVENT_CATEGORY, action: 'OnDemand report for customer', label: name });
    }
    const sent = SiteAnalyticsService.submitOnDemandJobRequest(order.nodes, order.typeOfCollection, id);
    const job = await outcomeOf(sent, id, order.nodes);
    if (!job) return;
    if (report !== COLLECTION.REFRESH_NODE_LIST) {
      // The other screens begin with these nodes next time. If remembering them fails, nobody needs to know.
      const { signum } = getState().commonDataState.loggedUser;
      void UserProfileService.setLastSubmittedNodes(id, nodes, signum.toLowerCase());
    }
    // If the user has gone elsewhere, they find the job in the list.
    if (!navigation.isFocused()) return void dispatch(clearForm());
    navigateAboveMenu(navigation, routeTo('JobStatus', { showToast: false }), routeTo('JobDetails', { item: job }));
  };

/** Orders the collection, then shows the new job above the list of jobs. A refused order leaves the form as it is. */
export const submitForm = (navigation: Navigation) => counted(submit(navigation));
