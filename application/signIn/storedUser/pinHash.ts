import { bcrypt } from '../../../device/hashes';
import { keyValue } from '../../../device/keyValue';
import { randomBytes } from '../../../device/random';

const SALT_KEY = 'SALT_KEY';

const RADIX_64 = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';
const BCRYPT_RADIX_64 = './ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** Encodes bytes as bcrypt does: as base 64 with its letters in another order. */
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

/** Two calls at the same time must get the same salt, since the server keeps the hash that is made with it. */
function readSalt(): Promise<string> {
  reading ??= readOrMakeSalt().finally(() => {
    reading = undefined;
  });
  return reading;
}

/** Makes the hash that locks this phone's databases. The same PIN gives the same hash until the salt is cleared. */
export const hashPin = async (pin: string): Promise<string> => bcrypt(pin, await readSalt());

/** Call it only when the phone is set up anew: every PIN has another hash afterwards. */
export const clearSalt = (): Promise<void> => keyValue.remove(SALT_KEY);
