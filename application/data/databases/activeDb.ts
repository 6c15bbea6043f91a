import { getActiveModuleId } from '../modules/activeModule';
import { activate, getActiveDb } from './activeDescriptor';
import type { DatabaseDescriptor } from './DatabaseDescriptor';
import { databaseName } from './databaseName';
import { generateDbEncryptionKey } from './dbCredentials';
import { closeDatabases } from './openDatabases';

let activePin = '';

/** The PIN hash of the active database's user. It opens all their databases, also before their session begins. */
export const getActivePin = (): string => activePin;

export async function getDbForApplicationId(
  user: string,
  pinHash: string | undefined,
  moduleId: string,
): Promise<DatabaseDescriptor> {
  const name = databaseName(user, moduleId);
  return { name, location: 'default', key: await generateDbEncryptionKey(user, pinHash, moduleId) };
}

/** Makes a module's database the active one. Without a module id it is that of the active module. */
export async function setActiveDb(user: string, pinHash: string, moduleId?: string): Promise<void> {
  const { name, key } = getActiveDb();
  const next = await getDbForApplicationId(user, pinHash, moduleId || (await getActiveModuleId()));
  activate(next);
  activePin = pinHash;
  if (name && (name !== next.name || key !== next.key)) await closeDatabases([{ name }]);
}
