import { nativeFile } from '../files/nativeFile';
import { followRedirects } from '../http/followRedirects';
import { downloadWith, type Target } from './transfer';

export type { DownloadAnswer, DownloadFile, DownloadOptions } from './contract';

// Each platform says in different words that the storage is full.
function asFailure(error: unknown): unknown {
  const { message } = error as Error;
  if (/ENOSPC/.test(message) || !/no space|out of space|disk full/i.test(message)) return error;
  return new Error(`ENOSPC: ${message}`, { cause: error });
}

async function open(path: string): Promise<Target> {
  const file = nativeFile(path);
  file.create({ intermediates: true, overwrite: true });
  const handle = file.open();
  return {
    write: async (bytes) => {
      try {
        handle.writeBytes(bytes);
      } catch (error) {
        throw asFailure(error);
      }
    },
    finish: async () => handle.close(),
    discard: async () => {
      handle.close();
      file.delete();
    },
  };
}

export const downloadFile = downloadWith(followRedirects, open);
