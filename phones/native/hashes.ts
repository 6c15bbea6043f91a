import { createHash } from 'node:crypto';
import { hash } from 'bcrypt-ts';
import type { Device } from './Device';
import { contentAt } from './files';

/** The app's own native module (HashesModule.kt). */
export const hashLibrary = ({ files }: Device) => ({
  bcrypt: hash,
  digest: async (algorithm: string, path: string) =>
    createHash(algorithm.replace('-', '')).update(contentAt(files, path)).digest('hex'),
});
