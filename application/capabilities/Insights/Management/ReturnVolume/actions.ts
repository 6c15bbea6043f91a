import { Logger } from '../../../../../base/log/Logger';
import { type AppThunk, sliceOf } from '../../../../../base/store';
import type { LocationEntry } from '../CustomerLocationSearch/locations';
import {
  allChecked,
  filtersOf,
  joinCheckedValues,
  narrowing,
  prepareCitiesData,
  prepareCountriesData,
} from '../core/filters';
import { HW_REPL_HIST_PROVINCES_ALL } from '../core/managementCockpitConstants';
import { nffActions } from '../core/nff/actions';
import { reportQuestions } from '../core/questions';
import { ReportsService } from '../core/ReportsService';
import { trackSearchForCustomer } from '../core/reportHelpers';
import type { HwReturnInsightsQuery } from '../core/reportRecords';
import { returnVolumeSlice } from './slice';

const types = returnVolumeSlice.actions;
const logger = new Logger('InsightsViaReturnVolume');
const { ask, askByForm, drop } = reportQuestions({
  logger,
  setLoading: types.nffLoading,
  setErrors: types.nffError,
});
/** The list of pictures lies over the report. If it fails, the report is still there behind it. */
const pictures = reportQuestions({
  logger,
  setLoading: types.nffLoading,
  setErrors: types.picturesListError,
});

/** Empties the report for the next search, or for the next time it is opened. */
export const ClearNffData = (): AppThunk => (dispatch) => {
  dispatch(drop());
  dispatch(types.nffClear());
};

/** Loads the user's customers, and the filters of the first one. */
export const PopulateCustomer = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const signum = getState().commonDataState.loggedUser.signum.toLowerCase();
  const answer = await dispatch(ask(() => ReportsService.fetchCustomerAsync(signum)));
  if (!answer) return;
  const { customers = [], customerDictData } = answer.payload ?? {};
  dispatch(types.nffCustomers({ customer: customers[0] ?? '', customers, ...filtersOf(customerDictData) }));
  dispatch(setRepairActions());
};

export const SetCustomer =
  (customer: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const answer = await dispatch(askByForm(() => ReportsService.fetchNffReportCustomerDictAsync(customer)));
    if (answer) dispatch(types.nffSetCustomer({ customer, ...filtersOf(answer.payload) }));
  };

const inputsOf = (state: Parameters<typeof sliceOf>[0]) => sliceOf(state, returnVolumeSlice).searchPanelInputs;

function queryOf(inputs: ReturnType<typeof inputsOf>): HwReturnInsightsQuery {
  const { customer, province, locations, productGroups, productName, productNumber, repairAction } = inputs;
  return {
    customer: encodeURIComponent(customer.value),
    productName: encodeURIComponent(productName.value.trim()),
    productNumber: encodeURIComponent(productNumber.value.trim()),
    countries: prepareCountriesData(narrowing(locations)),
    cities: prepareCitiesData(narrowing(locations)),
    productGroup: joinCheckedValues(productGroups.items),
    repairAction: joinCheckedValues(repairAction.items, ','),
    province: province.value === HW_REPL_HIST_PROVINCES_ALL ? '' : encodeURIComponent(province.value),
  };
}

const PopulateNffTable = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const inputs = inputsOf(getState());
  const answer = await dispatch(askByForm(() => ReportsService.fetchNffReportHwReturnInsightsAsync(queryOf(inputs))));
  if (answer) dispatch(types.nffFetchTable(answer.payload ?? []));
};

export const submitSearch = (): AppThunk<Promise<void>> => (dispatch, getState) => {
  trackSearchForCustomer(inputsOf(getState()).customer.value);
  return dispatch(PopulateNffTable());
};

export const { PopulateNff, SetSelectedItem, RunAnimation, PopulateNffMap, ClearNffMapData } = nffActions({
  slice: returnVolumeSlice,
  logger,
  ask,
  fillTable: PopulateNffTable,
  customerOf: ({ searchPanelInputs }) => ({ name: searchPanelInputs.customer.value }),
  fetchAreas: ReportsService.fetchNffReportAsync,
  fetchPlaces: ReportsService.fetchNffReportGeoAsync,
});

export const setProvince = (value: string) => types.setProvince({ value });
export const updateInputValue = (inputName: 'productName' | 'productNumber', inputValue: string) =>
  types.updateInputValue({ inputName, inputValue });

export const setSelectedLocations = (selected: readonly LocationEntry[]) => types.setSelectedLocations({ selected });

export const { setSelectedProductGroups: setSelectedProductGroup, setSelectedRepairAction, scrollToTable } = types;

export const clearSelectedProductGroup = (): AppThunk => (dispatch, getState) => {
  dispatch(types.setSelectedProductGroups({ items: allChecked(inputsOf(getState()).productGroups.items) }));
};

export const setRepairActions = (): AppThunk => (dispatch, getState) => {
  dispatch(types.setSelectedRepairAction({ items: allChecked(inputsOf(getState()).repairAction.items) }));
};

/** Sets everything back to how the report opens, except for the chosen customer and province. */
export const clearSearch = (): AppThunk => (dispatch) => {
  dispatch(ClearNffData());
  dispatch(setRepairActions());
  dispatch(clearSelectedProductGroup());
};

/** Loads the single units that are behind the returns of a product. */
export const getPicturesList =
  (customer: string, productNo: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const question = () =>
      ReportsService.fetchPicturesListAsync(encodeURIComponent(customer), encodeURIComponent(productNo));
    const answer = await dispatch(pictures.ask(question));
    if (answer) dispatch(types.picturesListFetch(answer.payload?.items ?? []));
  };

export const clearPicturesList = (): AppThunk => (dispatch) => {
  dispatch(pictures.drop());
  dispatch(types.picturesListClear());
};
