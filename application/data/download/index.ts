import {
  checkCredentials,
  checkDbExist,
  clearInstallationId,
  DatabaseError,
  ErrorTypes,
  generateDbEncryptionKey,
  getDatabaseLibraryPath,
  getInstallationId,
} from '../databases';
import { removeCutOffDownloads } from './cutOffDownloads';
import { InitStatus } from './databaseService';
import {
  clearFallbackTimer,
  isDatabaseInitInProgress,
  setUpFallbackTimer,
  untilPollEnds,
} from './databaseStatusPoller';
import { confirmDbDowload, deleteDbIfExist, downloadDb, isDownloadInProgress } from './downloadDb';
import { requestDbInit } from './requestDbInit';

export { databaseRequests } from './databaseRequests';
export type { DatabaseStatus, GenerationStatus } from './databaseService';
export type { ProgressCallback } from './databaseStatusPoller';
export type { ErrorCallback, PollSummary } from './pollStatuses';
export type { AcceptedRequest } from './requestDbInit';
export {
  clearFallbackTimer,
  confirmDbDowload,
  deleteDbIfExist,
  downloadDb,
  InitStatus,
  isDatabaseInitInProgress,
  isDownloadInProgress,
  removeCutOffDownloads,
  requestDbInit,
  setUpFallbackTimer,
  untilPollEnds,
};

/** Everything around getting a module's database onto the phone. */
export const databaseApi = {
  requestDbInit,
  downloadDb,
  confirmDbDowload,
  deleteDbIfExist,
  isDownloadInProgress,
  setUpFallbackTimer,
  clearFallbackTimer,
  isDatabaseInitInProgress,
  getInstallationId,
  clearInstallationId,
  generateDbEncryptionKey,
  checkCredentials,
  getDatabaseLibraryPath,
  checkDbExist,
  DatabaseError,
  ErrorTypes,
  InitStatus,
};
