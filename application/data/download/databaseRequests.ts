// The keys that the requested files will be encrypted with. In memory only: a key is never stored, and what an
// earlier run of the app requested is requested anew.
const keys = new Map<string, string>();

/** The modules whose database was requested in this run of the app and is not here yet. */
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
