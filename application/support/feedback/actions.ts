import { Logger } from '../../../base/log/Logger';
import { type Navigation, paramsOf } from '../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../base/store';
import { t } from '../../../base/texts';
import { reportActions } from '../reportForm/actions';
import { NO_OPTION } from '../reportForm/options';
import { dropPictures } from '../reportForm/pictures';
import { LONGEST_CONTENT, valuesOf } from '../reportForm/state';
import { readOptions } from '../reportForm/subCategories';
import { makeKeepUnsent, openReport, unsentReports } from '../reportForm/unsentReports';
import { CustomDataResolvers } from './CustomDataResolvers';
import { type FeedbackValues, feedbackSlice, LONGEST_SUBJECT } from './slice';

export const log = new Logger('Feedback');
const types = feedbackSlice.actions;
export const unsent = unsentReports<FeedbackValues>('UNSENT_FEEDBACK');

export const keepUnsent = makeKeepUnsent(feedbackSlice, unsent, ({ inputs }) => valuesOf(inputs));

export const form = reportActions({ slice: feedbackSlice, texts: 'FeedbackView', log, keepUnsent, unsent });

/** Removes a report from the phone once it has arrived. */
export const forgetReport = (reportId: string, { files }: Pick<FeedbackValues, 'files'>): void => {
  unsent.forget(reportId);
  dropPictures(files);
};

/** Loads what a report can be about, and chooses for a user who has not chosen yet. */
export const loadCapabilities = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  try {
    const capabilities = await readOptions('Feedback');
    dispatch(types.OFFER({ capabilities }));
    const chosen = sliceOf(getState(), feedbackSlice).inputs.capability.value;
    // The report may have waited so long that the service now offers other choices.
    if (capabilities.some(({ id }) => id === chosen.id)) return;
    const value = capabilities.find(({ constName }) => constName === chosen.constName) ?? capabilities[0] ?? NO_OPTION;
    dispatch(types.FORM_UPDATE_INPUT_VALUE({ inputName: 'capability', value }));
  } catch (error) {
    log.error(error);
  }
};

const loadCustomers = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const items = await CustomDataResolvers.executeResolversAsync();
  const { customers } = sliceOf(getState(), feedbackSlice);
  const names = items.map((item) => (item.getLabelKey() ? t(item.getLabelKey()) : item.getLabel()));
  dispatch(types.OFFER({ customers: [...new Set([...customers, ...names])] }));
};

/** Fills the form at once with what is known. The choices are added when they arrive. */
export const setInitialValues =
  (opened: Pick<Navigation, 'state'>): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    const params = paramsOf<'FeedbackView'>(opened);
    const { subject = '', content = '', attachLogs = false, capability = '', customer = '' } = params;
    const general = t('FeedbackView.GeneralCustomer');
    const isPrepared = Object.keys(params).length > 0;
    const prepared = {
      // Cut the texts here, so that the user need not shorten what the app has written.
      subject: subject.slice(0, LONGEST_SUBJECT),
      content: content.slice(0, LONGEST_CONTENT),
      attachLogs,
      // Only the service knows the other fields, and it may be down now.
      capability: { ...NO_OPTION, constName: capability },
      customer: isPrepared ? customer : general,
      files: [],
    };
    const { signum } = getState().commonDataState.loggedUser;
    const { opening, values } = openReport(unsent, prepared, signum);
    dispatch(types.INITIAL_VALUES({ ...opening, values, capabilities: [], customers: [general] }));
    return Promise.all([dispatch(loadCapabilities()), dispatch(loadCustomers())]);
  };

export const updateCapability =
  (id: unknown): AppThunk =>
  (dispatch, getState) => {
    const option = sliceOf(getState(), feedbackSlice).capabilities.find((capability) => capability.id === id);
    if (option) dispatch(form.updateInput('capability', option));
  };
