import { Logger } from '../../../base/log/Logger';
import { type Navigation, paramsOf } from '../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../base/store';
import { reportActions } from '../reportForm/actions';
import { NO_OPTION, type SubCategoryOption } from '../reportForm/options';
import { dropPictures } from '../reportForm/pictures';
import { LONGEST_CONTENT } from '../reportForm/state';
import { readOptions } from '../reportForm/subCategories';
import { openReport } from '../reportForm/unsentReports';
import { LONGEST_SUMMARY, reportProblemSlice } from './slice';
import { followSubCategory } from './ticketActions';
import { keepUnsent, unsent, writtenIn } from './unsent';

export const log = new Logger('ReportProblem');
const types = reportProblemSlice.actions;

export const form = reportActions({ slice: reportProblemSlice, texts: 'ReportProblemScreen', log, keepUnsent, unsent });

export const updateSubCategory =
  (option: SubCategoryOption): AppThunk =>
  (dispatch) => {
    dispatch(types.FORM_UPDATE_INPUT_VALUE({ inputName: 'subCategory', value: option }));
    dispatch(followSubCategory(option.constName));
    // Store it only now that the answers for another capability are gone.
    dispatch(keepUnsent());
  };

/** Loads what a request can be about, and chooses for a user who has not chosen yet. */
export const loadSubCategories = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const read = () => sliceOf(getState(), reportProblemSlice);
  try {
    const subCategories = await readOptions('Support', true);
    dispatch(types.OFFER({ subCategories }));
    const { inputs, additionalProperties } = read();
    const general = subCategories.find(({ constName }) => constName === 'Other') ?? subCategories[0] ?? NO_OPTION;
    // The request may have waited so long that the service now offers other choices.
    const value = subCategories.find(({ id }) => id === inputs.subCategory.value.id) ?? general;
    dispatch(types.FORM_UPDATE_INPUT_VALUE({ inputName: 'subCategory', value }));
    dispatch(followSubCategory(value.constName, writtenIn(additionalProperties)));
  } catch (error) {
    log.error(error);
  }
};

/** Fills the form at once with what is known. The choices are added when they arrive. */
export const setInitialValues =
  (opened: Pick<Navigation, 'state'>): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const given = paramsOf<'ReportProblemScreen'>(opened);
    const { subject = '', content = '', attachLogs = true, category = NO_OPTION } = given;
    const prepared = {
      subject: subject.slice(0, LONGEST_SUMMARY),
      content: content.slice(0, LONGEST_CONTENT),
      attachLogs,
      subCategory: category,
      files: [],
      written: {},
    };
    const { signum } = getState().commonDataState.loggedUser;
    const { opening, values } = openReport(unsent, prepared, signum);
    const { written, ...inputs } = values;
    dispatch(types.INITIAL_VALUES({ ...opening, values: inputs, subCategories: [] }));
    dispatch(followSubCategory(inputs.subCategory.constName, written));
    return dispatch(loadSubCategories());
  };

/** Empties the form. */
export const resetState = (): AppThunk => (dispatch, getState) => {
  const { reportId, inputs } = sliceOf(getState(), reportProblemSlice);
  // After a request was sent, its pictures stay for the next one. If nobody wrote that, delete them.
  if (!unsent.has(reportId)) dropPictures(inputs.files);
  dispatch(types.RESET_STATE());
};
