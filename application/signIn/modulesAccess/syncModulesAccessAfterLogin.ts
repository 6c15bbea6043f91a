import { config } from '../../../base/config';
import type { AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { refreshStoredApplications } from '../../data/modules';
import { notificationServices } from '../../frame/notifications';
import { log } from '../login/formActions';
import { type AccessQuestion, type ModulesAccess, SynchronizeModuleHelper } from './SynchronizeModuleHelper';

function tellOfChanges({ activeModuleRemoved, modulesRemoved, modulesAdded }: ModulesAccess): void {
  // Without its active module the app must restart, and another message says so.
  if (activeModuleRemoved || !(modulesRemoved || modulesAdded)) return;
  notificationServices.vantorNotification.showNotification({
    eventId: config.pushNotifications.MODULES_ACCESS_CHANGED_ID,
    title: t('Login.ApplicationsAccessChanged'),
    message: t('Login.ApplicationsAccessChangedClickInfo'),
  });
}

/** Answers whether the user lost the active module. Never fails, so that the sign-in always goes on. */
export const syncModulesAccessAfterLogin =
  (signum: string, granted?: AccessQuestion['granted']): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    let activeModuleRemoved = false;
    try {
      const access = await SynchronizeModuleHelper({ signum, askedBy: 'app', granted });
      activeModuleRemoved = access.activeModuleRemoved;
      tellOfChanges(access);
    } catch (error) {
      log.error(error);
    }
    try {
      await dispatch(refreshStoredApplications());
    } catch (error) {
      log.error(error);
    }
    return activeModuleRemoved;
  };
