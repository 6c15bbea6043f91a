import type { AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { vantorToast } from '../../../base/utils/vantorToast';
import { CustomModal } from '../../../components/ModalWindow';
import { uploadSlackLogs } from '../../data/deviceLog';
import { log, toggleSendReport } from './formActions';

/** Sends the support chat what was logged since this screen appeared, and tells the user once it has arrived. */
export const sendReport = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    await uploadSlackLogs();
  } catch (error) {
    log.error(error);
    vantorToast.showShortToast(t('LoggerView.UploadingError'));
    return;
  }
  CustomModal({
    title: t('Commons.ReportHasBeenSentTitle'),
    content: t('Commons.ReportHasBeenSentText'),
    buttons: [{ text: t('Commons.Close'), onPress: () => dispatch(toggleSendReport(false)) }],
  });
};
