import { Disk } from './Disk';

const NAME = 'app-files';
/** When a page reloads, the old one lets go of its lock a moment after the new one has started. */
let patience = 3000;

/** Another tab has the app open. Two tabs would send the queue twice. */
export class DiskInUseError extends Error {
  override readonly name = 'DiskInUseError';

  constructor() {
    super('The app is open in another tab of this browser. Close it there, then reload this page.');
  }
}

function claim(): Promise<void> {
  const { locks } = navigator;
  // Only pages from a secure address have locks.
  if (!locks) return Promise.resolve();
  return new Promise((resolve, reject) => {
    const kept = () => {
      resolve();
      return new Promise<void>(() => {});
    };
    locks.request(NAME, { signal: AbortSignal.timeout(patience) }, kept).catch(() => {
      patience = 100;
      reject(new DiskInUseError());
    });
  });
}

/** The browser's one disk: files, documents and databases share it. Phones have a real one. */
export const disk = new Disk(NAME, claim);
