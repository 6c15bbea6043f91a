import { Asset } from 'expo-asset';
import { files } from '../files';
import type { ReadPackagedFile } from './contract';

export const readPackagedFile: ReadPackagedFile = async (file) => {
  // Android keeps the file inside the installed package, where nothing can open it. So it is copied first.
  const { localUri } = await Asset.fromModule(file).downloadAsync();
  if (!localUri) throw new Error('The packaged file could not be unpacked');
  return files.read(decodeURI(localUri.replace(/^file:\/\//, '')));
};
