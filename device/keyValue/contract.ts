/** Plain text items under text keys, kept over restarts. Nothing secret belongs here: see `device/secureStore`. */
export interface KeyValueStorage {
  /** `null` when the item was never written. */
  get(key: string): Promise<string | null>;
  /** Rejects if the storage is full. The old value then stays. */
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
  /** Removes every item. */
  clear(): Promise<void>;
  /** For the few values that are needed before anything is drawn. */
  getSync(key: string): string | null;
  setSync(key: string, value: string): void;
}
