import { Logger } from '../../../../../base/log/Logger';
import type { AppThunk } from '../../../../../base/store';
import { reportQuestions } from '../core/questions';
import { ReportsService } from '../core/ReportsService';
import { siteIdSlice } from './slice';

const types = siteIdSlice.actions;
const { ask, drop } = reportQuestions({
  logger: new Logger('SiteIdSearch'),
  setLoading: types.loading,
  setErrors: types.error,
});

export const fetchSiteIds =
  (customer: string, selected: readonly string[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const answer = await dispatch(ask(() => ReportsService.fetchSiteIdsAsync(customer)));
    if (answer) dispatch(types.fetchSites({ siteIds: answer.payload ?? [], selected }));
  };

export const resetStateToInitial = (): AppThunk => (dispatch) => {
  dispatch(drop());
  dispatch(types.RESET_STATE());
};

export const { changeSearchText: onChangeSearchText, markItem: onCheckboxPressed, UNMARK_ALL: unmarkAll } = types;
