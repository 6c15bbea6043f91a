import { disk } from '../disk';
import { httpFetch } from '../http';
import { downloadWith, type Target } from './transfer';

export type { DownloadAnswer, DownloadFile, DownloadOptions } from './contract';

/** How much is stored at once. Many small writes take long, and large ones much memory. */
const PIECE = 4 * 1024 * 1024;

async function open(path: string): Promise<Target> {
  let pieces: Uint8Array[] = [];
  let waiting = 0;
  let written = 0;
  await disk.change((files) => {
    if (files.get(path)) files.remove(path);
    files.create(path);
  });
  await disk.hold(path);

  const store = () =>
    disk.change((files) => {
      for (const piece of pieces) {
        files.write(files.existing(path), piece, written);
        written += piece.length;
      }
      pieces = [];
      waiting = 0;
    });

  return {
    write: async (bytes) => {
      pieces.push(bytes);
      waiting += bytes.length;
      if (waiting >= PIECE) await store();
    },
    finish: async () => {
      await store();
      await disk.release(path);
    },
    discard: async () => {
      await disk.change((files) => files.remove(path));
      await disk.release(path);
    },
  };
}

export const downloadFile = downloadWith(httpFetch, open);
