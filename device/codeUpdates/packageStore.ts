import type { SignedManifest } from './signedPackage';

export interface StoredPackage {
  readonly deploymentKey: string;
  readonly signed: SignedManifest;
  readonly content: ArrayBuffer;
  readonly downloadedAt: number;
}

const PACKAGES = 'packages';

const settled = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

async function open(): Promise<IDBDatabase> {
  const request = indexedDB.open('codeUpdates', 1);
  request.onupgradeneeded = () => request.result.createObjectStore(PACKAGES, { keyPath: 'deploymentKey' });
  return settled(request);
}

async function inStore<Result>(mode: IDBTransactionMode, work: (store: IDBObjectStore) => IDBRequest<Result>) {
  const database = await open();
  try {
    const transaction = database.transaction(PACKAGES, mode);
    const finished = new Promise<void>((resolve, reject) => {
      transaction.oncomplete = () => resolve();
      // A full storage may show only when the transaction is written.
      transaction.onabort = () => reject(transaction.error);
    });
    const [result] = await Promise.all([settled(work(transaction.objectStore(PACKAGES))), finished]);
    return result;
  } finally {
    database.close();
  }
}

/** One package per deployment. */
export const packageStore = {
  get: (deploymentKey: string) => inStore<StoredPackage | undefined>('readonly', (store) => store.get(deploymentKey)),
  put: (stored: StoredPackage) => inStore('readwrite', (store) => store.put(stored)),
  remove: (deploymentKey: string) => inStore('readwrite', (store) => store.delete(deploymentKey)),
};
