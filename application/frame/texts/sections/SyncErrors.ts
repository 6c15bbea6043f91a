export const SyncErrors = {};
