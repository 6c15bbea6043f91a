import type { Bcrypt } from './contract';
import { bcryptInScript } from './inScript';
import { nativeHashes } from './nativeHashes';

export const bcrypt: Bcrypt = (text, salt) =>
  nativeHashes ? nativeHashes.bcrypt(text, salt) : bcryptInScript(text, salt);
