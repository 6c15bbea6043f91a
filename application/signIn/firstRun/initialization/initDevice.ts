import { buildSettings } from '../../../../base/config/buildSettings';
import { SettingsService } from '../../../../base/settings';
import { jwtPayload } from '../../../../base/utils/jwtPayload';
import { addDeviceAsync, createUserProfileAsync, removeDeviceAsync } from '../../../data/userProfile';
import { hashPin } from '../../storedUser';
import { log } from '../formActions';

export const getUserEmailFromToken = (identityToken: string): string => String(jwtPayload(identityToken).email ?? '');

const capitalized = (word: string) => word.charAt(0).toUpperCase() + word.slice(1);

/** Makes "First Last" of "first.last@…". */
export function nameFromEmail(email: string): string {
  const parts = email.slice(0, Math.max(0, email.lastIndexOf('@'))).split('.');
  return parts
    .filter(({ length }) => length > 1)
    .map(capitalized)
    .join(' ');
}

async function register(signum: string, pin: string, name: string, email: string): Promise<string | undefined> {
  const profile = await createUserProfileAsync(signum.toUpperCase(), name, email);
  if (!profile.ok) return undefined;
  await removeDeviceAsync();
  const pinHash = await hashPin(pin);
  const device = await addDeviceAsync(signum, pinHash);
  return device.ok ? pinHash : undefined;
}

/** Registers the phone for this user at the server. Answers the hash that locks its databases. */
export async function initDevice(signum: string, pin: string, identityToken: string): Promise<string> {
  const email =
    (identityToken && getUserEmailFromToken(identityToken)) || `${signum.toLowerCase()}@${buildSettings.MAIL_DOMAIN}`;
  const name = nameFromEmail(email) || signum;
  let pinHash: string | undefined;
  try {
    pinHash = await register(signum, pin, name, email);
  } catch (error) {
    log.error(error);
  }
  if (!pinHash) throw new Error('Could not save device in User Profile Service');

  const now = new Date().toISOString();
  SettingsService.updateUserInfo({
    signum: signum.toUpperCase(),
    name,
    email,
    lastInitDate: now,
    lastLogInDate: now,
  }).catch((error) => log.warn(error));
  return pinHash;
}
