import { Platform } from 'react-native';
import { nativeFile } from '../files/nativeFile';
import { followRedirects } from '../http/followRedirects';
import { downloadWith, type Target } from './transfer';

export type { DownloadAnswer, DownloadFile, DownloadOptions } from './contract';

/** Works on a file. Each platform says in different words that the storage is full, so that gets one name here. */
function storing<Result>(work: () => Result): Result {
  try {
    return work();
  } catch (error) {
    const { message } = error as Error;
    if (/ENOSPC/.test(message) || !/no space|out of space|disk full/i.test(message)) throw error;
    throw new Error(`ENOSPC: ${message}`, { cause: error });
  }
}

async function open(path: string): Promise<Target> {
  const file = nativeFile(path);
  const handle = storing(() => {
    file.create({ intermediates: true, overwrite: true });
    // An iPhone does not say that it had no room for the file.
    if (!file.exists) throw new Error(`No space for ${path}`);
    return file.open();
  });
  return {
    write: async (bytes) => storing(() => handle.writeBytes(bytes)),
    finish: async () => handle.close(),
    discard: async () => {
      handle.close();
      file.delete();
    },
  };
}

/** Android takes an answer that breaks off for a whole one. The length of an encoded one is not that of the file. */
const leastOf = ({ headers }: Response): number =>
  Platform.OS === 'android' && !headers.has('Content-Encoding') ? Number(headers.get('Content-Length')) : 0;

export const downloadFile = downloadWith(followRedirects, open, leastOf);
