import { sliceOf } from '../../../base/store';
import { t } from '../../../base/texts';
import { FeedbackService } from '../feedbackService';
import { tell } from '../reportForm/messages';
import { valuesOf } from '../reportForm/state';
import { forgetReport, form, keepUnsent, loadCapabilities, log } from './actions';
import { feedbackSlice } from './slice';

const attachmentsFailed =
  'Unable to upload feedback attachments, check your internet connection or contact system administrator';
const reportFailed = 'Unable to send feedback, check your internet connection or contact system administrator';

/** Sends the log and the pictures, then the report that names them. If a step fails, the form stays as it is. */
export const sendFeedback = form.sending(({ reportId, isOpen, isTheirs, fail }) => async (dispatch, getState) => {
  const read = () => sliceOf(getState(), feedbackSlice);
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
  if (!isTheirs()) return;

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
  if (isTheirs()) tell('FeedbackView.AlertTitle', t('FeedbackView.AlertSuccessContent'));
  dispatch(feedbackSlice.actions.RESET_AND_LOAD_CAPABILITIES());
});
