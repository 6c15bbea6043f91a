import { CryptoDigestAlgorithm, digest } from 'expo-crypto';
import { getInfoAsync } from 'expo-file-system/legacy';
import { Platform } from 'react-native';
import { nativeHashes } from '../hashes/nativeHashes';
import { onceMore } from '../onceMore';
import type { FileSystem } from './contract';
import { hexadecimal } from './hexadecimal';
import {
  addressOf,
  documentsFolder,
  filesIn,
  makeFolder,
  type NativeFile,
  nativeFile,
  temporaryFolder,
} from './nativeFile';

export type { FileSystem } from './contract';

// The library makes files in a few places only. On iOS the user does not see this one.
const databases =
  Platform.OS === 'ios'
    ? documentsFolder.replace(/\/Documents$/, '/Library/Application Support/LocalDatabase')
    : `${documentsFolder}/databases`;

makeFolder(databases);

function existing(path: string): NativeFile {
  const file = nativeFile(path);
  if (!file.exists) throw new Error(`ENOENT: there is no file ${path}`);
  return file;
}

const bytesOf = (path: string) => onceMore(() => nativeFile(path).bytes());

export const files: FileSystem = {
  folders: { databases, documents: documentsFolder, temporary: temporaryFolder },
  ready: async () => {},
  exists: async (path) => nativeFile(path).exists,
  size: async (path) => existing(path).size,
  writtenAt: async (path) => existing(path).modificationTime ?? 0,
  list: async (folder) => filesIn(folder),
  remove: async (path) => nativeFile(path).delete(),
  move: (from, to) => onceMore(() => nativeFile(from).move(nativeFile(to))),
  read: bytesOf,
  readText: (path) => onceMore(() => nativeFile(path).text()),
  write: async (path, content) => {
    const file = nativeFile(path);
    try {
      file.create({ intermediates: true, overwrite: true });
      file.write(content);
      // Where there is too little space, Android writes what fits and says nothing.
      if (typeof content !== 'string' && file.size < content.length) throw new Error(`ENOSPC: no space for ${path}`);
    } catch (error) {
      if (file.exists) file.delete();
      throw error;
    }
  },
  md5: async (path) => {
    if (nativeHashes) return nativeHashes.digest('MD5', path);
    const info = await getInfoAsync(addressOf(path), { md5: true });
    if (!info.exists || !info.md5) throw new Error(`ENOENT: there is no file ${path}`);
    return info.md5;
  },
  // A small Android phone has no memory for a whole database.
  sha256: async (path) =>
    nativeHashes
      ? nativeHashes.digest('SHA-256', path)
      : hexadecimal(await digest(CryptoDigestAlgorithm.SHA256, await bytesOf(path))),
};
