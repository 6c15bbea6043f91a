import { fireEvent, screen, waitFor } from '@testing-library/react';
import { capabilityOf } from '../../../base/capabilities/model';
import { SettingsService } from '../../../base/settings';
import type { AppStore } from '../../../base/store';
import { getTheme } from '../../../components/theme';
import { signedInPhone } from '../../../test/phone';
import { install, openScreen } from '../../../test/screen';
import { DataAccess } from '../../data/access';
import { Dispatcher } from '../../data/dispatcher';
import { notificationServices } from '../../frame/notifications';
import { commonDataStateActions } from '../../frame/session';
import { SettingsViewFeature } from '.';
// Load the screen's code now, so that no test waits for it.
import './SettingsView';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
afterAll(() => sandbox.stop());

let store: AppStore;
beforeEach(async () => {
  await SettingsService.resetToDefault();
  const slices = install(capabilityOf({ screens: { SettingsView: SettingsViewFeature } }));
  store = await signedInPhone(sandbox, 'ENGINEER', slices);
});

const toggle = async (name: string) => fireEvent.click(await screen.findByRole('switch', { name }));

test('the theme changes at once, every setting is stored, and a reset keeps the user', async () => {
  await SettingsService.updateUserInfo({ signum: 'ABC', name: 'A', email: '', lastLogInDate: '', lastInitDate: '' });
  openScreen('SettingsView');
  await toggle('Dark theme');
  await waitFor(() => expect(store.getState().commonDataState.theme).toBe('Light'));
  expect(getTheme()).toBe('Light');
  fireEvent.click(screen.getByRole('button', { name: 'Limit data over, No limit' }));
  fireEvent.click(screen.getByText('Wi-Fi Only'));
  await screen.findByRole('button', { name: 'Limit data over, Wi-Fi Only' });
  expect(JSON.parse(localStorage.getItem('SETTINGS') ?? '')).toMatchObject({
    preferences: { darkTheme: false },
    synchronization: { limitDataUsageOn: 1 },
  });

  fireEvent.click(screen.getByText('Reset settings'));
  await screen.findByRole('button', { name: 'Limit data over, No limit' });
  expect(getTheme()).toBe('Dark');
  expect(screen.getByText('ABC')).toBeVisible();
});

test('notifications stay off when the phone does not allow them, and it is asked only to switch them on', async () => {
  const ask = vi.spyOn(notificationServices.pushClient, 'requestPermissions').mockResolvedValue(false as true);
  openScreen('SettingsView');
  await toggle('Enable notifications');
  await waitFor(() => expect(SettingsService.getEnableNotifications()).toBe(false));
  expect(ask).not.toHaveBeenCalled();
  await toggle('Enable notifications');
  await screen.findByText('Permissions not granted');
  expect(SettingsService.getEnableNotifications()).toBe(false);
});

test('a setting that cannot be stored keeps its value', async () => {
  openScreen('SettingsView');
  const shown = await screen.findByRole('switch', { name: 'Show disabled modules' });
  vi.spyOn(SettingsService, 'updateSettings').mockRejectedValue(new Error('Full'));
  fireEvent.click(shown);
  await waitFor(() => expect(SettingsService.updateSettings).toHaveBeenCalled());
  expect(shown).not.toBeChecked();
});

test('when the server wants the phone set up anew, the user reads what is lost, and that unsent changes are not', async () => {
  await DataAccess.mongo.insert({ op_status: Dispatcher.SYNC_STATUS.PENDING, op_user: 'ENGINEER' });
  const first = openScreen('SettingsView', { initRequired: true });
  await screen.findByText(/Full reinitialization.*begun.*will be lost.*Changes that were not sent yet are kept/s);
  first.close();

  await store.dispatch(commonDataStateActions.updateOfflineMode(true));
  openScreen('SettingsView', { initRequired: true });
  await screen.findByText('No Internet connection');
});
