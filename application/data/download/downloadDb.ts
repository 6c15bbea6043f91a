import { config } from '../../../base/config';
import { type DownloadAnswer, downloadFile } from '../../../device/download';
import { files } from '../../../device/files';
import {
  createError,
  DatabaseError,
  ErrorTypes,
  getDbDownloadTmpLocation,
  log,
  removeDatabase,
  replaceDatabase,
} from '../databases';
import { removeIfExists } from '../databases/swapFiles';
import { findUnsettled } from '../dispatcher/unsettled';
import { encodeModuleId } from '../instances';
import { tellOfServerChange } from '../serverChanges';
import { type DatabaseRequest, databaseRequests } from './databaseRequests';
import { describeAnswer, downloadAddress, dropRequest, JSON_HEADERS } from './databaseService';

const inProgress = new Set<string>();

export const isDownloadInProgress = (moduleId?: string): boolean =>
  moduleId === undefined ? inProgress.size > 0 : inProgress.has(moduleId);

let afterwards: (() => void) | undefined;

/** Does the work once no download is running. If several ask, only the last one gets it done. */
export const afterDownloads = (work: () => void): void => {
  afterwards = work;
};

function endDownload(moduleId: string): void {
  inProgress.delete(moduleId);
  if (inProgress.size > 0) return;
  const work = afterwards;
  afterwards = undefined;
  work?.();
}

/** Tells the service that it can drop its copy. Never fails. */
export async function confirmDbDowload(moduleId: string, moduleInstanceId: string): Promise<void> {
  databaseRequests.removeRequest(moduleId);
  try {
    const answer = await dropRequest(moduleInstanceId, 'app');
    if (answer.status < 400) {
      log.info(`Database download for ${moduleInstanceId} finished and successfully confirmed`);
      return;
    }
    log.error(`Database download for ${moduleInstanceId} finished but not successfully confirmed`);
    log.debug(describeAnswer(answer));
  } catch (error) {
    log.error(error);
  }
}

export async function deleteDbIfExist(user: string, moduleId: string): Promise<void> {
  try {
    if (await removeDatabase(user, moduleId)) log.debug(`Database for ${user} and module ${moduleId} removed`);
  } catch (error) {
    throw createError(error, moduleId);
  }
}

/** After the end of a session the gateway answers in place of the platform: a page, often with a good status. */
const isGatewayPage = ({ url, headers }: DownloadAnswer) =>
  url.startsWith(config.netScaler.NETSCALER_URL) ||
  (!headers.get('Checksum') && /text\/html/i.test(headers.get('Content-Type') ?? ''));

async function fetchFile(moduleInstanceId: string, path: string): Promise<DownloadAnswer> {
  let size = 0;
  try {
    const answer = await downloadFile({
      url: downloadAddress(moduleInstanceId),
      path,
      headers: JSON_HEADERS,
      onProgress: (_received, total) => {
        size = total;
      },
    });
    if (answer.ok && !isGatewayPage(answer)) return answer;
    throw new Error(`Database download failed, status: ${answer.status}`);
  } catch (error) {
    // From this, a full storage can tell the user how much space is missing.
    throw Object.assign(error as Error, { 'Content-Length': size });
  }
}

async function isIntact(path: string, checksum: string | null): Promise<boolean> {
  return (await files.size(path)) === 0 || (await files.sha256(path)) === checksum?.toLowerCase();
}

const OUTDATED = 'The database was requested anew meanwhile';

async function replaceByDownload(signum: string, moduleId: string, request: DatabaseRequest): Promise<void> {
  const moduleInstanceId = encodeModuleId(moduleId);
  const path = getDbDownloadTmpLocation(signum, moduleId);
  try {
    const { headers } = await fetchFile(moduleInstanceId, path);
    // A confirmation would drop the newer file instead, for which somebody waits.
    if (databaseRequests.requestOf(moduleId) !== request) throw new Error(OUTDATED);
    await confirmDbDowload(moduleId, moduleInstanceId);
    if (!(await isIntact(path, headers.get('Checksum')))) {
      const message = `Downloaded database is currupted for application ${moduleId}.`;
      throw createError(undefined, moduleId, ErrorTypes.VALIDATION, message);
    }
    const unsettled = await findUnsettled(signum, moduleId);
    // The present file stays until the newer one has come.
    if (databaseRequests.isRequested(moduleId)) throw new Error(OUTDATED);
    await replaceDatabase(signum, moduleId, path, request.encryptionKey, unsettled);
    tellOfServerChange();
  } finally {
    await removeIfExists(path).catch((error) => log.warn(error));
  }
}

/** Downloads a generated database and puts it in the place of the old one, which stays when anything fails. */
export async function downloadDb(signum: string, moduleId: string): Promise<void> {
  const request = databaseRequests.requestOf(moduleId);
  if (!request) {
    log.info(`Application ${moduleId} never requested or already downloaded`);
    return;
  }
  if (isDownloadInProgress(moduleId)) {
    log.info(`Download for ${moduleId} already in progress`);
    return;
  }
  inProgress.add(moduleId);
  try {
    await replaceByDownload(signum, moduleId, request);
  } catch (error) {
    throw error instanceof DatabaseError ? error : createError(error, moduleId);
  } finally {
    // If the file was damaged, the service does not offer it again.
    if (databaseRequests.requestOf(moduleId) !== request) await request.giveUp();
    endDownload(moduleId);
  }
}
