// The keys that the server encrypts the requested files with. They stay in memory, since a key is never stored: after a
// restart the app requests its databases anew.
const keys = new Map<string, string>();

/** The modules whose database was requested in this run of the app and has not come yet. */
export const databaseRequests = {
  addRequest: (moduleId: string, encryptionKey: string): void => {
    keys.set(moduleId, encryptionKey);
  },
  removeRequest: (moduleId: string): void => {
    keys.delete(moduleId);
  },
  isRequested: (moduleId: string | undefined): moduleId is string => moduleId !== undefined && keys.has(moduleId),
  encryptionKeyOf: (moduleId: string): string => keys.get(moduleId) ?? '',
};
