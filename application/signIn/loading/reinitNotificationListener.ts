import { type Navigation, type RouteEntry, routeTo } from '../../../base/navigation';
import type { LoggedUser } from '../../../base/session';
import type { AppDispatch, AppThunk } from '../../../base/store';
import { fetchDeviceAsync, type ProfileDevice } from '../../data/userProfile';
import { notificationServices } from '../../frame/notifications';
import type { commonDataStateActions } from '../../frame/session';
import { getModulesToReinitialize } from './getModulesToReinitialize';
import { initializationLog } from './initializationLog';

const DATABASE_REINITIALIZATION = 'DatabaseReinitialization';

type SessionActions = Pick<typeof commonDataStateActions, 'isLoggedOnline' | 'navigateIfNotCurrent'>;

async function fetchDeviceReinitState(signum: string): Promise<{ device?: ProfileDevice; initRequired: boolean }> {
  const { payload: device } = await fetchDeviceAsync(signum);
  return { device, initRequired: device?.initRequired === true };
}

async function openWhatIsAsked({ signum }: LoggedUser, open: (target: RouteEntry) => Promise<void>): Promise<void> {
  const { device, initRequired } = await fetchDeviceReinitState(signum);
  if (initRequired) return open(routeTo('SettingsView', { initRequired }));
  const modulesToReinitialize = device ? await getModulesToReinitialize(device) : [];
  if (modulesToReinitialize.length > 0) await open(routeTo('ModulesListScreen', { modulesToReinitialize }));
}

/** The server may ask for new databases while somebody works. This opens the screen that fetches them. */
export const setUpReinitNotificationListenener =
  (actions: SessionActions, navigation: Navigation): AppThunk =>
  (dispatch: AppDispatch) => {
    const open = (target: RouteEntry) => dispatch(actions.navigateIfNotCurrent(navigation, target, true));
    const received = () => {
      const opened = dispatch(actions.isLoggedOnline((user) => openWhatIsAsked(user, open)));
      opened?.catch((error) => initializationLog.error(error));
    };
    try {
      notificationServices.pushClient.registerPushListener(DATABASE_REINITIALIZATION, undefined, received);
    } catch (error) {
      initializationLog.error(error);
    }
  };
