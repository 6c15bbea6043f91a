import { type AppThunk, sliceOf } from '../../../base/store';
import { t } from '../../../base/texts';
import { wrapAction } from '../../frame/actions/ActionWrapper';
import { FeedbackService } from '../feedbackService';
import { tell, tellFailure } from '../reportForm/messages';
import { valuesOf } from '../reportForm/state';
import { forgetReport, form, keepUnsent, loadCapabilities, log, unsent } from './actions';
import { feedbackSlice } from './slice';

const TITLE = 'FeedbackView.AlertTitle';

const attachmentsFailed =
  'Unable to upload feedback attachments, check your internet connection or contact system administrator';
const reportFailed = 'Unable to send feedback, check your internet connection or contact system administrator';

const send = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const read = () => sliceOf(getState(), feedbackSlice);
  const { screenId, reportId } = read();
  const isOpen = () => read().screenId === screenId;
  const fail = (reason = '') => {
    log.error(reason);
    tellFailure({
      title: TITLE,
      content: 'FeedbackView.AlertFailContent',
      isKept: unsent.has(reportId),
      retry: isOpen() ? () => dispatch(sendFeedback()) : undefined,
    });
  };

  log.debug('Sending user feedback');
  if (!dispatch(form.validateInputs())) return form.tellWhereToLook();
  dispatch(keepUnsent());
  // The service refuses a report without a capability.
  if (!read().inputs.capability.value.id) await dispatch(loadCapabilities());
  // By now the state may hold another report.
  if (!isOpen()) return fail('The form was closed before its capabilities were there');
  const values = valuesOf(read().inputs);

  const attachments = await dispatch(form.gatherAttachments());
  if (!('files' in attachments)) return fail(attachments.errorMessage);
  log.debug('Uploading attachments');
  const uploaded = await form.uploadAttachments(attachments);
  if (!uploaded.payload) {
    log.error(uploaded.error?.message);
    return fail(attachmentsFailed);
  }

  log.debug('Sending report');
  const { subject, content, capability, customer } = values;
  const { ok } = await FeedbackService.sendReport({
    subject,
    subCategoryId: capability.id,
    content,
    attachmentsIds: uploaded.payload,
    additionalProperties: customer ? { customer } : {},
  });
  if (!ok) return fail(reportFailed);
  forgetReport(reportId, values);
  tell(TITLE, t('FeedbackView.AlertSuccessContent'));
  if (isOpen()) dispatch(feedbackSlice.actions.RESET_AND_LOAD_CAPABILITIES());
};

/** Sends the log and the pictures, then the report that names them. If a step fails, the form stays as it is. */
export const sendFeedback = (): AppThunk<Promise<unknown>> => wrapAction(send(), log).withLoadingState(form).toAction();
