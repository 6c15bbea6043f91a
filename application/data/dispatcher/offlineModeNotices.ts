import { t } from '../../../base/texts';
import { notificationServices } from '../../frame/notifications';

const { vantorHeaderNotification: notice } = notificationServices;

const SHORTLY = 3000;

export const offlineModeNotices = {
  showOfflineMode: () => notice.showWarn(t('Commons.HeaderNotification.OfflineMode')),
  hideOfflineMode: () => notice.hide(),
  showOfflineModeWithDataToSend: () => notice.showError(t('Commons.HeaderNotification.OfflineModeWithDataToSend')),
  hideOfflineModeWithDataToSend: () => notice.hide(),
  showInProgressOutgoing: () => notice.showSuccess(t('Commons.HeaderNotification.Synchronization.InProgressOutgoing')),
  showCompletedOutgoing: () =>
    notice.showSuccess(t('Commons.HeaderNotification.Synchronization.CompletedOutgoing'), SHORTLY),
  showFailedOutgoing: () => notice.showWarn(t('Commons.HeaderNotification.Synchronization.FailedOutgoing'), SHORTLY),
};
