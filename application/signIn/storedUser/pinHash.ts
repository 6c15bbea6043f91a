import { keyValue } from '../../../device/keyValue';
import { randomBytes } from '../../../device/random';

const SALT_KEY = 'SALT_KEY';

const RADIX_64 = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';
const BCRYPT_RADIX_64 = './ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** Bcrypt writes bytes as everybody does, only with its letters in another order. */
const inBcryptLetters = (bytes: Uint8Array): string =>
  btoa(String.fromCharCode(...bytes))
    .replaceAll('=', '')
    .replace(/./g, (letter) => BCRYPT_RADIX_64.charAt(RADIX_64.indexOf(letter)));

async function readOrMakeSalt(): Promise<string> {
  const stored = await keyValue.get(SALT_KEY);
  if (stored) return stored;
  const made = `$2a$10$${inBcryptLetters(randomBytes(16))}`;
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
  // Loaded when needed. A phone hashes for some seconds; this library lets the screen react meanwhile.
  const { hash } = await import('bcrypt-ts/browser');
  return hash(pin, salt);
}

/** Every hash is another one afterwards: the phone has to be set up anew. */
export const clearSalt = (): Promise<void> => keyValue.remove(SALT_KEY);
