import type { Bcrypt } from './contract';

/** Takes seconds where the engine has no compiler. With this library the screen still reacts meanwhile. */
export const bcryptInScript: Bcrypt = async (text, salt) => {
  // Loaded when needed.
  const { hash } = await import('bcrypt-ts/browser');
  return hash(text, salt);
};
