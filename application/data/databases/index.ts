export { getActivePin, setActiveDb } from './activeDb';
export { getActiveDb } from './activeDescriptor';
export type { DatabaseDescriptor } from './DatabaseDescriptor';
export { createError, DatabaseError, ErrorTypes, isStorageFailure } from './DatabaseError';
export { COMMON_ERROR_TYPES, DataError } from './DataError';
export { changesOf, isSuccessorExpected } from './databaseGate';
export { databaseName } from './databaseName';
export { checkCredentials, clearInstallationId, generateDbEncryptionKey, getInstallationId } from './dbCredentials';
export {
  checkDbExist,
  getDatabaseLibraryPath,
  getDbDownloadLocation,
  getDbDownloadTmpLocation,
  log,
} from './dbFileLocations';
export { keepRowsOf } from './keptRows';
export {
  closeDatabase,
  closeDatabases,
  executeTransactionOnSpecifiedDb,
  openDatabase,
} from './openDatabases';
export { removeDatabase, replaceDatabase } from './replaceDatabase';
export { expectSuccessor, type Unsettled } from './successor';
