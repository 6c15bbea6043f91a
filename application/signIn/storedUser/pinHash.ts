import { keyValue } from '../../../device/keyValue';
import { randomBytes } from '../../../device/random';

const SALT_KEY = 'SALT_KEY';
const SALT_LENGTH = 16;

// Only a sign-in needs it, and not every one.
const loadBcrypt = () => import('bcryptjs');

async function readOrMakeSalt(): Promise<string> {
  const stored = await keyValue.get(SALT_KEY);
  if (stored) return stored;
  const { encodeBase64 } = await loadBcrypt();
  const made = `$2a$10$${encodeBase64(randomBytes(SALT_LENGTH), SALT_LENGTH)}`;
  await keyValue.set(SALT_KEY, made);
  return made;
}

let reading: Promise<string> | undefined;

/** Two first calls at once get the same salt: the hash that the server keeps depends on it. */
function readSalt(): Promise<string> {
  reading ??= readOrMakeSalt().finally(() => {
    reading = undefined;
  });
  return reading;
}

/** What the databases of this phone are locked with. The same PIN gives the same hash until the salt is cleared. */
export async function hashPin(pin: string): Promise<string> {
  const salt = await readSalt();
  const { hash } = await loadBcrypt();
  return hash(pin, salt);
}

/** Every hash is another one afterwards: the phone has to be set up anew. */
export const clearSalt = (): Promise<void> => keyValue.remove(SALT_KEY);
