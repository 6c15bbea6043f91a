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

/** One id for the life of the installation. Two first calls at once get the same: every database key depends on it. */
export function getInstallationId(): Promise<string> {
  reading ??= readOrMakeInstallationId().finally(() => {
    reading = undefined;
  });
  return reading;
}

/** Every module database of this installation is unreadable afterwards. */
export const clearInstallationId = (): Promise<void> => keyValue.remove(INSTALLATION_INSTANCE);

export async function generateDbEncryptionKey(
  user: string,
  pinHash: string | undefined,
  moduleId: string,
): Promise<string> {
  return pinHash ? `${await getInstallationId()}${user}${pinHash}${moduleId}` : '';
}

/**
 * Whether this PIN hash opens the user's database of the module: the proof of an offline sign-in. The database stays open
 * for what follows, which would otherwise wait for the key once more.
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
