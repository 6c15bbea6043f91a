import { SettingsService, type UserInfo } from '../../../base/settings';
import { fetchDeviceAsync, type ProfileDevice } from '../../data/userProfile';
import { log } from '../login/formActions';

/** Fetches what the server keeps of this phone, and so tells it of the sign-in. Fails with the `ServiceError`. */
export async function fetchDeviceFromUserProfile(signum: string): Promise<ProfileDevice> {
  log.debug('Retrieving this device entry from user profile');
  const { ok, payload, error } = await fetchDeviceAsync(signum, true);
  if (ok) return payload as ProfileDevice;
  throw error;
}

/** The hash that opens the databases on this phone; nothing when the phone was never set up for the user. */
export const retrieveDbCredentials = (device?: Partial<ProfileDevice>): string | undefined => device?.pin;

async function store(signum: string, device: Partial<ProfileDevice> | undefined): Promise<void> {
  if (!device) return SettingsService.updateSettings('userInfo.lastLogInDate', new Date().toISOString());
  const { name, email, lastLogInDate = '', lastInitDate = '' } = device;
  return SettingsService.updateUserInfo({
    signum,
    name: name ?? '',
    email: email ?? '',
    lastLogInDate,
    lastInitDate,
  });
}

/** Notes the sign-in in the settings. Without a device entry, as offline, only its time changes. */
export async function updateUserInfo(signum = '', device?: Partial<ProfileDevice>): Promise<UserInfo> {
  try {
    await store(signum, device);
  } catch (error) {
    log.warn(error);
  }
  return SettingsService.getUserInfo();
}
