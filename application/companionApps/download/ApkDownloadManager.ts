import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { fileNameOf } from '../../../base/utils/fileNameOf';
import { type DownloadAnswer, downloadFile } from '../../../device/download';
import { files } from '../../../device/files';
import { deviceInformation } from '../../../device/info';
import { otherApps } from '../../../device/otherApps';
import { authSessionData, type ExternalMobileAppConfig, type GatewayCookies } from '../catalogue';
import { PACKAGE_FOLDER } from './packageFolder';
import { getDynamicDataForApplications } from './packageSource';

const logger = new Logger('ApkDownloadManager');

type App = ExternalMobileAppConfig;
type Cookies = Partial<GatewayCookies>;

const PATIENCE = 20_000;

const getApkPath = ({ apkFileName, id }: App): string => `${PACKAGE_FOLDER}/${fileNameOf(apkFileName, `${id}.apk`)}`;

const doesApkFileExist = (app: App): Promise<boolean> => files.exists(getApkPath(app));

/** Plain http is for a developer's machine only: an app comes over it, and the request may carry the user's token. */
const isSafe = (url: string): boolean =>
  url.startsWith('https://') || (config.CONFIG_ENVIRONMENT === 'DEBUG' && url.startsWith('http://'));

function headersFor({ nameShort, customConfig = {} }: App, cookies?: Cookies): Record<string, string> {
  // A compressed answer would have another length than the server says.
  const headers: Record<string, string> = { 'Accept-Encoding': 'identity' };
  const token = customConfig.sendTokenWithDownloadRequest && authSessionData.getIdentityToken();
  if (token) {
    headers.Authorization = `Bearer ${token}`;
    logger.info(`${nameShort}: Token added to the download request`);
  }
  if (customConfig.sendCookiesWithDownloadRequest && cookies) {
    headers.Cookie = `NSC_TMAA=${cookies.cookieNscTmaa}; NSC_TMAS=${cookies.cookieNscTmas};`;
    logger.info(`${nameShort}: Cookies added to the download request`);
  }
  return headers;
}

interface Watch {
  readonly signal: AbortSignal;
  readonly onProgress: (received: number, total: number) => void;
}

async function downloadApk(app: App, cookies: Cookies | undefined, watch: Watch): Promise<DownloadAnswer> {
  const { nameShort, apkFileDownloadUrl: url } = app;
  if (!isSafe(url)) throw new Error(`${nameShort} has no address that is safe to download from`);
  const path = getApkPath(app);
  logger.info(`${nameShort}: Downloading the package to ${path}`);
  const options = { url, path, headers: headersFor(app, cookies), timeout: PATIENCE, reports: 100 };
  const answer = await downloadFile({ ...options, ...watch });
  if (!isSafe(answer.url)) throw new Error(`${nameShort} was redirected to an address that is not safe`);
  return answer;
}

const base64Of = (hexadecimal: string): string =>
  btoa(String.fromCharCode(...(hexadecimal.match(/../g) ?? []).map((byte) => Number.parseInt(byte, 16))));

/** Checks the file against the length and hash that its download named: it must be whole, and nothing else. */
async function checkApk(app: App, { headers }: Pick<DownloadAnswer, 'headers'>): Promise<boolean> {
  const path = getApkPath(app);
  try {
    const size = await files.size(path);
    const expected = headers.get('Content-Length');
    logger.info(`${app.nameShort} apk file size should be ${expected} and is ${size}`);
    if (size !== Number.parseInt(expected ?? '', 10)) return false;
    if (headers.get('Content-Type')?.includes('text/html')) return false;
    const digest = headers.get('Content-MD5')?.trim();
    return !digest || digest === base64Of(await files.md5(path));
  } catch (error) {
    const reason = Logger.formatErrorLog(error);
    logger.error(`Error when checking downloaded apk for app: ${app.nameShort}. ${reason}`);
    return false;
  }
}

/** Answers whether the file still exists. */
async function deleteApkFile(app: App): Promise<boolean> {
  if (await doesApkFileExist(app)) {
    await files.remove(getApkPath(app)).catch((error) => logger.error(`Unlink error: ${Logger.formatErrorLog(error)}`));
  }
  const isThere = await doesApkFileExist(app);
  logger.info(`Delete operation status: apk file does${isThere ? '' : ' not'} exist`);
  return isThere;
}

/** If the phone cannot tell, try the download anyway. */
const freeSpace = (): Promise<number> => deviceInformation.freeDiskStorage().catch(() => Number.POSITIVE_INFINITY);

export const ApkDownloadManager = {
  getApkPath,
  doesApkFileExist,
  downloadApk,
  checkApk,
  deleteApkFile,
  installApk: (app: App): Promise<void> => otherApps.install(getApkPath(app)),
  isDeviceHasEnoughtSpace: async (bytes: number): Promise<boolean> => (await freeSpace()) > bytes,
  logUserDeviceStorage: async () => logger.info(`User device free space: internal: ${await freeSpace()}`),
  getDynamicDataForApplications,
};
