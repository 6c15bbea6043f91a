import { addHandler, removeHandler, type SettingsHandler } from './SettingsChangedEvents';
import {
  getSettings,
  getSettingsValue,
  resetToDefault,
  type UserInfo,
  updateSettings,
  updateUserInfo,
} from './settingsStore';

export type { SettingsHandler } from './SettingsChangedEvents';
export type { UserInfo } from './settingsStore';

const getter =
  <Value>(path: string) =>
  (flag?: boolean): Value =>
    getSettingsValue(path, flag);

const adder = (path: string) => (handler: SettingsHandler) => addHandler(path, handler);

/** The one way to the user's settings and their changes. */
export const SettingsService = {
  getSettings,
  getSettingsValue,
  updateSettings,
  updateUserInfo,
  resetToDefault,

  getUserInfo: getter<UserInfo>('userInfo'),
  getDarkTheme: getter<boolean>('preferences.darkTheme'),
  getEnableNotifications: getter<boolean>('notifications.enableNotifications'),
  getEnableSynchronization: getter<boolean>('synchronization.enableSynchronization'),
  getLimitDataUsageOn: getter<number>('synchronization.limitDataUsageOn'),
  getShowDisabledModules: getter<boolean>('modules.showDisabledModules'),
  getEnableSwipeGestureInReports: getter<boolean>('siteAnalytics.enableSwipeGestureInReports'),

  addUserInfoChangeHanler: adder('userInfo'),
  addDarkThemeChangeHanler: adder('preferences.darkTheme'),
  addEnableNotificationsChangeHandler: adder('notifications.enableNotifications'),
  addEnableSynchronizationChangeHandler: adder('synchronization.enableSynchronization'),
  addLimitDataUsageOnChangeHandler: adder('synchronization.limitDataUsageOn'),
  addShowDisabledModulesChangeHandler: adder('modules.showDisabledModules'),
  addEnableSwipeGestureInReportsChangeHandler: adder('siteAnalytics.enableSwipeGestureInReports'),

  addHandler,
  removeHandler,
};
