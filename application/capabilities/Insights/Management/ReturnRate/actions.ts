import { Logger } from '../../../../../base/log/Logger';
import { type AppThunk, sliceOf } from '../../../../../base/store';
import { allChecked, joinCheckedValues, prepareMultiPickerData } from '../core/filters';
import { reportQuestions } from '../core/questions';
import { ReportsService } from '../core/ReportsService';
import { trackSearchForCustomer } from '../core/reportHelpers';
import type { HwReturnRateInsightsQuery, ReturnRateCustomerMetadata } from '../core/reportRecords';
import { calculateTimeFrame } from '../core/timeFrame';
import { productsOf } from './products';
import { returnRateSlice } from './slice';

const types = returnRateSlice.actions;
const { ask, askByForm, drop } = reportQuestions({
  logger: new Logger('InsightsViaReturnRate'),
  setLoading: types.nffLoadingReturnRate,
  setErrors: types.nffErrorReturnRate,
});

export const ClearNffData = (): AppThunk => (dispatch) => {
  dispatch(drop());
  dispatch(types.nffClearReturnRate());
};

const sorted = (names: readonly string[] = []) => prepareMultiPickerData([...names].sort());
const filtersOf = ({ countries, productGroups }: ReturnRateCustomerMetadata = {}) => ({
  locations: sorted(countries),
  productGroups: sorted(productGroups),
});

const fetchFilters = (customer: string) => () => ReportsService.fetchNffReportReturnRateCustomerDictAsync(customer);

/** Loads the user's customers, and the filters of the first one. */
export const PopulateCustomer = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const signum = getState().commonDataState.loggedUser.signum.toLowerCase();
  const answer = await dispatch(ask(() => ReportsService.fetchCustomerAsync(signum)));
  if (!answer) return;
  const { customers = [] } = answer.payload ?? {};
  const customer = customers[0] ?? '';
  const filters = await dispatch(ask(fetchFilters(customer)));
  if (filters) dispatch(types.nffCustomersReturnRate({ customer, customers, ...filtersOf(filters.payload) }));
};

export const SetCustomer =
  (customer: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const filters = await dispatch(askByForm(fetchFilters(customer)));
    if (filters) dispatch(types.nffSetCustomerReturnRate({ customer, ...filtersOf(filters.payload) }));
  };

const inputsOf = (state: Parameters<typeof sliceOf>[0]) => sliceOf(state, returnRateSlice).searchPanelInputs;

function queryOf(inputs: ReturnType<typeof inputsOf>): HwReturnRateInsightsQuery {
  const { customer, productName, productNumber, locations, productGroups, timeFrameOption } = inputs;
  return {
    customer: encodeURIComponent(customer.value),
    productName: encodeURIComponent(productName.value.trim()),
    productNumber: encodeURIComponent(productNumber.value.trim()),
    countries: joinCheckedValues(locations.items),
    productGroup: joinCheckedValues(productGroups.items),
    processedTimeFrame: calculateTimeFrame(timeFrameOption.value).slice(0, 7).replace('-', ''),
  };
}

export const submitSearch = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const inputs = inputsOf(getState());
  trackSearchForCustomer(inputs.customer.value);
  const answer = await dispatch(
    askByForm(() => ReportsService.fetchNffReportHwReturnRateInsightsAsync(queryOf(inputs))),
  );
  if (answer) dispatch(types.nffFetchTableReturnRate(productsOf(answer.payload?.items ?? [])));
};

export const {
  setSelectedLocationsReturnRate: setSelectedLocations,
  setSelectedProductGroupsReturnRate: setSelectedProductGroup,
  scrollToTableReturnRate: scrollToTable,
} = types;

export const setTimeFrameOption = (value: string) => types.setTimeFrameOptionReturnRate({ value });
export const updateInputValue = (inputName: 'productName' | 'productNumber', inputValue: string) =>
  types.updateInputValueReturnRate({ inputName, inputValue });

/** Sets everything back to how the report opens, except for the chosen customer and time frame. */
export const clearSearch = (): AppThunk => (dispatch, getState) => {
  const { locations, productGroups } = inputsOf(getState());
  dispatch(ClearNffData());
  dispatch(setSelectedLocations({ items: allChecked(locations.items) }));
  dispatch(setSelectedProductGroup({ items: allChecked(productGroups.items) }));
};
