import { getActiveModuleId } from '../modules/activeModule';
import { activate, getActiveDb } from './activeDescriptor';
import type { DatabaseDescriptor } from './DatabaseDescriptor';
import { databaseName } from './databaseName';
import { generateDbEncryptionKey } from './dbCredentials';
import { closeDatabases } from './openDatabases';

let activePin = '';

/** Opens all databases of the active one's user, also while their session has yet to begin. */
export const getActivePin = (): string => activePin;

export async function getDbForApplicationId(
  user: string,
  pinHash: string | undefined,
  moduleId: string,
): Promise<DatabaseDescriptor> {
  const name = databaseName(user, moduleId);
  return { name, location: 'default', key: await generateDbEncryptionKey(user, pinHash, moduleId) };
}

/** Without a module id the active module's database becomes the active one. */
export async function setActiveDb(user: string, pinHash: string, moduleId?: string): Promise<void> {
  const { name, key } = getActiveDb();
  const next = await getDbForApplicationId(user, pinHash, moduleId || (await getActiveModuleId()));
  activate(next);
  activePin = pinHash;
  if (name && (name !== next.name || key !== next.key)) await closeDatabases([{ name }]);
}
