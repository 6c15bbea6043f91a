import type { Device } from './Device';

interface Options {
  readonly keychainAccessible?: number;
}

/** The level of an item that no backup takes to another iPhone (SecureStoreAccessible.swift). */
const THIS_DEVICE_ONLY = 1;

/** The native side of the phones' keychain or keystore. */
export function secureStoreLibrary(device: Device) {
  const { secrets, ownSecrets } = device;

  const get = (key: string): string | null => {
    // Without its key, a keystore throws for each item that it has (SecureStoreModule.kt).
    if (!device.canReadSecrets && secrets.has(key)) throw new Error(`Could not decrypt the value for key '${key}'`);
    return secrets.get(key) ?? null;
  };

  const set = (value: string, key: string, { keychainAccessible }: Options = {}): void => {
    if (!device.canReadSecrets) throw new Error(`Could not encrypt the value for key '${key}'`);
    // An item that is there already stays as accessible as it was.
    if (keychainAccessible === THIS_DEVICE_ONLY && !secrets.has(key)) ownSecrets.add(key);
    secrets.set(key, value);
  };

  return {
    ...(device.system === 'ios' && { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: THIS_DEVICE_ONLY }),
    getValueWithKeyAsync: async (key: string) => get(key),
    getValueWithKeySync: get,
    setValueWithKeyAsync: async (value: string, key: string, options: Options) => set(value, key, options),
    setValueWithKeySync: set,
    deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
  };
}
