/** Plain text items under text keys, kept over restarts. Nothing secret belongs here: see `device/secureStore`. */
export interface KeyValueStorage {
  /** `null` when the item was never written. */
  get(key: string): Promise<string | null>;
  /** Rejects when the storage is full; the old value then stays. */
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
  /** Removes every item. */
  clear(): Promise<void>;
  /** For the few values that the first drawing needs. */
  getSync(key: string): string | null;
  setSync(key: string, value: string): void;
}
