import { Logger } from '../../../../../base/log/Logger';
import { type AppThunk, sliceOf } from '../../../../../base/store';
import type { LocationEntry } from '../CustomerLocationSearch/locations';
import { filtersOf, narrowing, prepareCitiesData, prepareCountriesData } from '../core/filters';
import { HW_REPL_HIST_PROVINCES_ALL } from '../core/managementCockpitConstants';
import { reportQuestions } from '../core/questions';
import { ReportsService } from '../core/ReportsService';
import { trackSearchForCustomer } from '../core/reportHelpers';
import { returnsExpression } from '../core/returnsExpression';
import { calculateTimeFrame } from '../core/timeFrame';
import { historyRows } from './rows';
import { siteHistorySlice } from './slice';

const types = siteHistorySlice.actions;
const { ask, askByForm, drop } = reportQuestions({
  logger: new Logger('InsightsViaSiteNames'),
  setLoading: types.loading,
  setErrors: types.error,
});

/** Empties the report for the next search, or for the next time it is opened. The customer and the filters stay. */
export const ClearNffData = (): AppThunk => (dispatch) => {
  dispatch(drop());
  dispatch(types.clear());
};
export const clearSearch = ClearNffData;

/** Loads the user's customers, and the filters of the first one. */
export const PopulateCustomer = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const signum = getState().commonDataState.loggedUser.signum.toLowerCase();
  const answer = await dispatch(ask(() => ReportsService.fetchCustomerAsync(signum)));
  if (!answer) return;
  const { customers = [], customerDictData } = answer.payload ?? {};
  dispatch(types.customers({ customer: customers[0] ?? '', customers, ...filtersOf(customerDictData) }));
};

export const setCustomer =
  (customer: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const answer = await dispatch(askByForm(() => ReportsService.fetchNffReportCustomerDictAsync(customer)));
    if (answer) dispatch(types.setCustomer({ customer, ...filtersOf(answer.payload) }));
  };

export const submitSearch = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { customer, province, siteIds, locations, returnsOption, returnsValue, timeFrameOption } = sliceOf(
    getState(),
    siteHistorySlice,
  ).searchPanelInputs;
  const expression = returnsExpression(returnsOption.value, returnsValue.value);
  if (!expression) return;
  trackSearchForCustomer(customer.value);
  const query = {
    customer: customer.value.toUpperCase(),
    siteIds: siteIds.value.join(';'),
    expression,
    province: province.value === HW_REPL_HIST_PROVINCES_ALL ? '' : province.value,
    cities: prepareCitiesData(narrowing(locations)),
    countries: prepareCountriesData(narrowing(locations)),
    eventDate: calculateTimeFrame(timeFrameOption.value),
  };
  const answer = await dispatch(askByForm(() => ReportsService.fetchNffReportSiteIdReplacementHistoryAsync(query)));
  if (answer) dispatch(types.fetch(historyRows(answer.payload)));
};

/** What another report passes to open the history of one site. */
export interface HwReplacementHistoryParams {
  readonly customer: string;
  readonly siteId: string;
  readonly customers: readonly string[];
}

export const onRedirectionFromOtherReport =
  ({ customer, siteId, customers }: HwReplacementHistoryParams): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const query = { customer, siteIds: siteId, expression: 'x => true' };
    const answer = await dispatch(ask(() => ReportsService.fetchNffReportSiteIdReplacementHistoryAsync(query)));
    if (!answer) return;
    dispatch(types.redirectionFromOtherReport({ customer, siteId, customers, items: historyRows(answer.payload) }));
  };

export const setProvince = (value: string) => types.setProvince({ value });
export const setSiteIds = (value: readonly string[]) => types.setSiteIds({ value });
export const setReturnsOption = (value: string) => types.setReturnsOption({ value });
export const setReturnsValue = (value: string) => types.setReturnsValue({ value });
export const setTimeFrameOption = (value: string) => types.setTimeFrameOption({ value });
export const setSelectedLocations = (selected: readonly LocationEntry[]) => types.setSelectedLocations({ selected });
export const { scrollToTable } = types;
