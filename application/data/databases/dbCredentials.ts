import { keyValue } from '../../../device/keyValue';
import { newUuid } from '../../../device/random';
import { databaseName } from './databaseName';
import { checkDbExist, log } from './dbFileLocations';
import { withOpenDatabase } from './openDatabases';

const INSTALLATION_INSTANCE = 'INSTALLATION_INSTANCE';

let reading: Promise<string> | undefined;

async function readOrMakeInstallationId(): Promise<string> {
  const stored = await keyValue.get(INSTALLATION_INSTANCE);
  if (stored) return stored;
  const made = newUuid();
  await keyValue.set(INSTALLATION_INSTANCE, made);
  return made;
}

/** Makes the installation's id once. Two first calls at once get the same: every database key depends on it. */
export function getInstallationId(): Promise<string> {
  reading ??= readOrMakeInstallationId().finally(() => {
    reading = undefined;
  });
  return reading;
}

/** Afterwards nothing opens the module databases of this installation any more. */
export const clearInstallationId = (): Promise<void> => keyValue.remove(INSTALLATION_INSTANCE);

export async function generateDbEncryptionKey(
  user: string,
  pinHash: string | undefined,
  moduleId: string,
): Promise<string> {
  return pinHash ? `${await getInstallationId()}${user}${pinHash}${moduleId}` : '';
}

/**
 * Whether this PIN hash opens the user's database of the module, which proves an offline sign-in. The database stays
 * open, or the next work would have to derive the key again.
 */
export async function checkCredentials(user: string, pinHash: string, moduleId: string): Promise<boolean> {
  try {
    if (!(await checkDbExist(user, moduleId))) return false;
    const key = await generateDbEncryptionKey(user, pinHash, moduleId);
    return await withOpenDatabase({ name: databaseName(user, moduleId), location: 'default', key }, async () => true);
  } catch (error) {
    log.error(error);
    return false;
  }
}
