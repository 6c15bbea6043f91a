import { Logger } from '../../../../../base/log/Logger';
import { type AppThunk, sliceOf } from '../../../../../base/store';
import { unavailableText } from '../../../../frame/requests/unavailableText';
import { reportQuestions } from '../core/questions';
import { ReportsService } from '../core/ReportsService';
import { returnsExpression } from '../core/returnsExpression';
import { calculateTimeFrame } from '../core/timeFrame';
import { columnsOf } from './months';
import { networkHistorySlice } from './slice';

const types = networkHistorySlice.actions;
const logger = new Logger('NetworkReplacementHistory');
const { ask, askByForm, drop } = reportQuestions({
  logger,
  setLoading: types.loading,
  setErrors: types.error,
  messageOf: () => unavailableText(),
});

export const ClearNffData = (): AppThunk => (dispatch) => {
  dispatch(drop());
  dispatch(types.clear());
};

export const PopulateCustomer = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const signum = getState().commonDataState.loggedUser.signum.toLowerCase();
  const answer = await dispatch(ask(() => ReportsService.fetchCustomersAsync(signum)));
  if (answer) dispatch(types.customers(answer.payload ?? []));
};

/** Other screens open the report for certain sites. They pass the ids as a list, or as text with one on each line. */
export interface NetworkHistoryParams {
  readonly siteId?: string;
  readonly siteIds?: readonly string[];
}

export const openFor =
  ({ siteId = '', siteIds = siteId.split('\n').filter(Boolean) }: NetworkHistoryParams): AppThunk<Promise<void>> =>
  (dispatch) => {
    dispatch(setSiteIds(siteIds));
    return dispatch(PopulateCustomer());
  };

/** Also removes the customers, so that they are loaded again. */
export const clearSearch = (): AppThunk => (dispatch) => {
  dispatch(ClearNffData());
  void dispatch(PopulateCustomer());
};

export const submitSearch = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { customer, siteIds, level2TypeOption, productName, timeFrameOption, returnsOption, returnsValue } = sliceOf(
    getState(),
    networkHistorySlice,
  ).searchPanelInputs;
  const expression = returnsExpression(returnsOption.value, returnsValue.value);
  if (!expression) return;
  const request = {
    customer: customer.value.toUpperCase(),
    siteIds: siteIds.value.join(',') || null,
    level2Type: level2TypeOption.value || null,
    productName: productName.value.trim() || null,
    eventdate: calculateTimeFrame(timeFrameOption.value),
    expression,
  };
  const answer = await dispatch(askByForm(() => ReportsService.fetchNetworkHistoryAsync(request)));
  if (!answer) return;
  const { years = [], data: items = [] } = answer.payload ?? {};
  const { months, strayKeys } = columnsOf(years, items);
  const hasStrays = strayKeys.length > 0;
  if (hasStrays) logger.warn(`Counts without a column: ${strayKeys.join(', ')}`);
  dispatch(types.fetch({ items, months, hasStrays }));
};

export const { setCustomer, scrollToTable, verticalScrollOffset: setVerticalScrollOffset } = types;
export const setSiteIds = (value: readonly string[]) => types.setSiteIds({ value });
export const setLevel2TypeOption = (value: string) => types.setLevel2TypeOption({ value });
export const setNffStatusOption = (value: string) => types.setNffStatusOption({ value });
export const setReturnsOption = (value: string) => types.setReturnsOption({ value });
export const setTimeFrameOption = (value: string) => types.setTimeFrameOption({ value });
export const updateInputValue = (inputName: 'productName' | 'returnsValue', inputValue: string) =>
  types.updateInputValue({ inputName, inputValue });
