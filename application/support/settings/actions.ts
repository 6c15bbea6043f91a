import { Logger } from '../../../base/log/Logger';
import { SettingsService } from '../../../base/settings';
import { type AppThunk, sliceOf } from '../../../base/store';
import { t } from '../../../base/texts';
import { CustomModal } from '../../../components/ModalWindow';
import { readTheme } from '../../../components/theme/currentTheme';
import { wrapAction } from '../../frame/actions/ActionWrapper';
import { countedBy } from '../../frame/actions/counted';
import { notificationServices } from '../../frame/notifications';
import { commonDataStateActions } from '../../frame/session';
import { readPresenter, type SettingsOption } from './schema';
import { settingsViewSlice } from './slice';

export const log = new Logger('SettingsView');
const types = settingsViewSlice.actions;
export const counted = countedBy(settingsViewSlice, (result) => types.LOADING({ result }), log);

const THEME = 'preferences.darkTheme';
const NOTIFICATIONS = 'notifications.enableNotifications';
const TEXTS = 'SettingsView.Sections.Notifications';

const showSettings = () => types.SETTINGS_LOADED({ settingsPresenter: readPresenter() });

const followTheme = (): AppThunk<Promise<void>> => async (dispatch) => {
  // Components that stay for the app's whole life use the theme that was read last, so read it again.
  await readTheme();
  await dispatch(commonDataStateActions.updateTheme(SettingsService.getDarkTheme()));
};

/** Reads the settings once in each run of the app, and then always shows the current ones. */
export const loadSettings =
  (force = false): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    if (!force && sliceOf(getState(), settingsViewSlice).settingsLoaded) return dispatch(showSettings());
    const load = async () => {
      await SettingsService.getSettings(force);
      dispatch(showSettings());
    };
    return dispatch(counted(load, Logger.formatErrorLog));
  };

async function mayNotify(): Promise<boolean> {
  const isGranted = await notificationServices.pushClient.requestPermissions().catch(() => false);
  if (isGranted) return true;
  CustomModal({
    title: t(`${TEXTS}.NotificationsPermissionsDialogTitle`),
    content: t(`${TEXTS}.NotificationsPermissionsDialogMessage`),
    buttons: [
      {
        text: t('Commons.Close'),
        onPress: () => log.debug('Notification permissions for the application are not granted.'),
      },
    ],
  });
  return false;
}

/** Stores one setting. If that fails, the old value stays and the user reads so. */
export const updateSettings = ({ path }: Pick<SettingsOption, 'path'>, value: unknown): AppThunk<Promise<unknown>> =>
  wrapAction(async (dispatch) => {
    if (path === NOTIFICATIONS && value && !(await mayNotify())) return;
    await SettingsService.updateSettings(path, value);
    if (path === THEME) await dispatch(followTheme());
    dispatch(showSettings());
  }, log)
    .onExceptionWithErrorNotification(Logger.formatErrorLog)
    .toAction();

/** Gives every setting its default value. The user stays signed in. */
export const resetToDefault = (): AppThunk<Promise<unknown>> =>
  counted(async (dispatch) => {
    await SettingsService.resetToDefault(true);
    await dispatch(followTheme());
    dispatch(showSettings());
  }, Logger.formatErrorLog);
