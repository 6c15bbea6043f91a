import { sliceOf } from '../../../base/store';
import { t } from '../../../base/texts';
import { FeedbackService } from '../feedbackService';
import { tell } from '../reportForm/messages';
import { dropPictures } from '../reportForm/pictures';
import { valuesOf } from '../reportForm/state';
import { form, loadSubCategories, log } from './actions';
import { reportProblemSlice } from './slice';
import { validateProperties } from './ticketActions';
import { buildTicketProperties } from './ticketProperties';
import { keepUnsent, unsent } from './unsent';

const TITLE = 'ReportProblemScreen.AlertTitle';
const NOT_TAKEN =
  "Unable to send error report, response from FeedbackAPI doesn't indicate success, please contact system administrator";

/** Sends the log and the pictures, then the request that names them. If a step fails, the form stays as it is. */
export const sendErrorReport = form.sending(({ reportId, isOpen, isTheirs, fail }) => async (dispatch, getState) => {
  const read = () => sliceOf(getState(), reportProblemSlice);
  log.debug('Sending error report');
  // The service refuses a request without a sub-category, which also decides what else the form asks.
  if (!read().inputs.subCategory.value.id) await dispatch(loadSubCategories());
  // By now the state may hold another request.
  if (!isOpen()) return fail('The form was closed before its sub-categories were there');
  const areInputsFine = dispatch(form.validateInputs());
  if (!dispatch(validateProperties()) || !areInputsFine) return form.tellWhereToLook();
  dispatch(keepUnsent());
  const { inputs, additionalProperties } = read();
  const { subject, content, subCategory } = valuesOf(inputs);

  const attachments = await dispatch(form.gatherAttachments());
  if (!('files' in attachments)) return fail(attachments.errorMessage);
  if (!attachments.files.length) {
    log.warn('No attachments were provided');
    return tell(TITLE, t('ReportProblemScreen.AttachmentsMandatory'));
  }
  const uploaded = await form.uploadAttachments(attachments);
  if (!uploaded.payload) {
    log.error(uploaded.error?.message);
    return fail('An error occured while uploading report attachments');
  }
  if (!isTheirs()) return;

  const { ok, payload, error } = await FeedbackService.sendReport({
    subject,
    subCategoryId: subCategory.id,
    content,
    attachmentsIds: uploaded.payload,
    additionalProperties: buildTicketProperties(additionalProperties),
  });
  if (!ok && payload) return fail(NOT_TAKEN);
  if (!ok) return fail(error?.message, 'ReportProblemScreen.AlertErrorContent');
  const { requestNumber } = payload ?? {};
  log.info(`Error report successfully sent: ${requestNumber || 'without a number'}`);
  unsent.forget(reportId);
  const success = requestNumber ? 'AlertSuccessContent' : 'AlertSuccessWithoutNumber';
  if (isTheirs()) tell(TITLE, t(`ReportProblemScreen.${success}`, { requestNumber }));
  if (isOpen()) dispatch(reportProblemSlice.actions.RESET_AFTER_SEND());
  else dropPictures(inputs.files);
});
