import { Logger } from '../../../base/log/Logger';
import { SettingsService } from '../../../base/settings';
import type { AppThunk } from '../../../base/store';
import type { commonDataStateActions } from '../../frame/session';

export const log = new Logger('Settings');

export async function setupSettingsAsync(): Promise<void> {
  await SettingsService.getSettings();
}

type SessionActions = Pick<typeof commonDataStateActions, 'updateTheme'>;

export const updateThemeValue =
  ({ updateTheme }: SessionActions): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(updateTheme(SettingsService.getDarkTheme()));
