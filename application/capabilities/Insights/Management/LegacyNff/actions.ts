import { type AppThunk, sliceOf } from '../../../../../base/store';
import { ServiceResponse } from '../../../../frame/requests/ServiceResponse';
import { nffActions } from '../core/nff/actions';
import { ReportsService } from '../core/ReportsService';
import { ask, drop, logger } from './questions';
import { fetchAreas, fetchCountry, fetchDetails, fetchPlaces } from './requests';
import { managementSlice } from './slice';

const types = managementSlice.actions;

export const { PopulateNff, SetSelectedItem, RunAnimation, PopulateNffMap, ClearNffMapData } = nffActions({
  slice: managementSlice,
  logger,
  ask,
  fetchAreas,
  fetchPlaces,
  customerOf: ({ customer, country }) => ({ name: customer, country }),
  fillTable: (selected) => async (dispatch, getState) => {
    const { customer } = sliceOf(getState(), managementSlice);
    const answer = await dispatch(ask(() => fetchDetails(customer, selected)));
    if (answer) dispatch(types.nffFetchTable(answer.payload ?? []));
  },
});

export const ClearNffData = (): AppThunk => (dispatch) => {
  dispatch(drop());
  dispatch(types.nffClear());
};

export const SetCustomer =
  (customer: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(ClearNffData());
    // If the country cannot be loaded, the map is drawn without it.
    const question = async () => new ServiceResponse(true, (await fetchCountry(customer)).payload?.code);
    const answer = await dispatch(ask(question));
    if (!answer) return;
    dispatch(types.nffSetCustomer({ customer, country: answer.payload ?? '' }));
    await dispatch(PopulateNff());
  };

/** Loads the user's customers, and the figures of the first one. */
export const PopulateCustomer = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const signum = getState().commonDataState.loggedUser.signum.toLowerCase();
  const answer = await dispatch(ask(() => ReportsService.fetchCustomersAsync(signum)));
  if (!answer) return;
  const customers = answer.payload ?? [];
  dispatch(types.nffCustomers(customers));
  await dispatch(SetCustomer(customers[0] ?? ''));
};
