import { keyValue } from '../keyValue';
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

const KNOWN_ITEM = 'codeUpdates.packages';

// Most have none, and the app's start waits for the answer: the database takes a while only to say so.
const known = (): string[] => JSON.parse(keyValue.getSync(KNOWN_ITEM) ?? '[]');

function note(deploymentKey: string, isStored: boolean): void {
  const others = known().filter((key) => key !== deploymentKey);
  keyValue.setSync(KNOWN_ITEM, JSON.stringify(isStored ? [...others, deploymentKey] : others));
}

/** One package per deployment. */
export const packageStore = {
  get: async (deploymentKey: string): Promise<StoredPackage | undefined> => {
    if (!known().includes(deploymentKey)) return undefined;
    return inStore<StoredPackage | undefined>('readonly', (store) => store.get(deploymentKey));
  },
  put: async (stored: StoredPackage): Promise<void> => {
    await inStore('readwrite', (store) => store.put(stored));
    note(stored.deploymentKey, true);
  },
  remove: async (deploymentKey: string): Promise<void> => {
    note(deploymentKey, false);
    await inStore('readwrite', (store) => store.delete(deploymentKey));
  },
};
