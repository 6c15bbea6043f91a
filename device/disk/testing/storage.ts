const connections = new Set<IDBDatabase>();
const { put } = IDBObjectStore.prototype;

interface End {
  changesLeft: number;
  readonly isStored: boolean;
  readonly reached: () => void;
}
let end: End | undefined;

/** Cuts the running app off from the browser's storage for good, as if it had been killed. */
export function endStorage(): void {
  for (const connection of connections) connection.close();
  connections.clear();
  end = undefined;
  IDBObjectStore.prototype.put = put;
}

/**
 * Ends the storage at the n-th change from now, which is either lost or just stored. Resolves when that has happened: a
 * new app can then start with what is left.
 */
export const endStorageAtChange = (count: number, isStored: boolean): Promise<void> =>
  new Promise((resolve) => {
    end = { changesLeft: count, isStored, reached: resolve };
  });

function onChange(transaction: IDBTransaction): void {
  if (!end) return;
  end.changesLeft -= 1;
  if (end.changesLeft > 0) return;
  const { isStored, reached } = end;
  const finish = () => {
    endStorage();
    reached();
  };
  if (isStored) {
    transaction.addEventListener('complete', finish);
  } else {
    // The change gets lost only when the app has handed over all of it.
    queueMicrotask(() => {
      try {
        transaction.abort();
      } catch {
        // The storage was full and has dropped the change itself.
      }
      finish();
    });
  }
}

const open = IDBFactory.prototype.open;
IDBFactory.prototype.open = function (...input) {
  const request = open.apply(this, input);
  request.addEventListener('success', () => {
    const connection = request.result;
    connections.add(connection);
    const begin = connection.transaction.bind(connection);
    connection.transaction = (stores, mode, options) => {
      const transaction = begin(stores, mode, options);
      if (mode === 'readwrite') onChange(transaction);
      return transaction;
    };
  });
  return request;
};

/** Makes the next changes to the browser's storage fail, for lack of space unless another reason is given. */
export function failStorage(reason = 'QuotaExceededError', times = 1): void {
  let left = times;
  IDBObjectStore.prototype.put = () => {
    left -= 1;
    if (left === 0) IDBObjectStore.prototype.put = put;
    throw new DOMException('The storage cannot take this.', reason);
  };
}
