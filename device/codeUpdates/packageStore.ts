import { answerOf, completed } from '../disk/indexedDb';
import { keyValue } from '../keyValue';
import type { SignedManifest } from './signedPackage';

export interface StoredPackage {
  readonly deploymentKey: string;
  readonly signed: SignedManifest;
  readonly content: ArrayBuffer;
  readonly downloadedAt: number;
}

const PACKAGES = 'packages';

async function open(): Promise<IDBDatabase> {
  const request = indexedDB.open('codeUpdates', 1);
  request.onupgradeneeded = () => request.result.createObjectStore(PACKAGES, { keyPath: 'deploymentKey' });
  return answerOf(request);
}

async function inStore<Result>(mode: IDBTransactionMode, work: (store: IDBObjectStore) => IDBRequest<Result>) {
  const database = await open();
  try {
    const transaction = database.transaction(PACKAGES, mode);
    const finished = completed(transaction);
    const [result] = await Promise.all([answerOf(work(transaction.objectStore(PACKAGES))), finished]);
    return result;
  } finally {
    database.close();
  }
}

const KNOWN_ITEM = 'codeUpdates.packages';

// The app's start waits for this answer. Most browsers have no package, and the database takes a while to say so.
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
