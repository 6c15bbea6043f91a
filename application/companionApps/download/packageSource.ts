import { Logger } from '../../../base/log/Logger';
import { httpFetch } from '../../../device/http';
import type { ExternalMobileAppConfig } from '../catalogue';
import { EQuorinLogic, getApkDownloadUrlData, isSiteIntegration, QuorinLogic } from '../editions';
import { DranvelAppSource } from '../manager';
import type { WizardApp } from './WizardApp';

const logger = new Logger('ApkDownloadManager');

export const QUORIN_APK_SIZE = 1_048_576_000;
export const ENHANCED_QUORIN_APK_SIZE = 12_000_000;

const PATIENCE = 2000;

/** Finds the address of the app's package: in its record, at its portal, or by the user's access group. */
export async function getAppDownloadData(app: ExternalMobileAppConfig): Promise<Partial<WizardApp>> {
  const { apkFileDownloadUrl, apkFileName, customConfig } = app;
  const own = { apkFileDownloadUrl, apkFileName };
  if (isSiteIntegration(app)) return { ...own, ...(await getApkDownloadUrlData(app)) };
  return { ...own, ...(customConfig && DranvelAppSource.getDranvelDownloadUrlData(customConfig)) };
}

/** Asks the server for the size and hash of a package before it is downloaded. Empty when the server tells nothing. */
async function getIntegrityData({ nameShort, apkFileDownloadUrl }: ExternalMobileAppConfig) {
  if (!apkFileDownloadUrl?.trim()) return {};
  try {
    const { headers } = await httpFetch(apkFileDownloadUrl, { method: 'HEAD', deadline: Date.now() + PATIENCE });
    const contentLenght = Number.parseInt(headers.get('Content-Length') ?? '', 10);
    const contentMD5 = headers.get('Content-MD5');
    return { ...(contentLenght && { contentLenght }), ...(contentMD5 && { contentMD5 }) };
  } catch (error) {
    logger.info(`${nameShort}: No integrity data: ${Logger.formatErrorLog(error)}`);
    return {};
  }
}

function sizeOf(app: ExternalMobileAppConfig, contentLenght?: number) {
  if (QuorinLogic.isQuorin(app)) return QUORIN_APK_SIZE;
  return EQuorinLogic.isEQuorin(app) ? ENHANCED_QUORIN_APK_SIZE : contentLenght;
}

/** Adds to the apps what their servers say now. Ask anew for each run: some addresses are valid for a short time. */
export const getDynamicDataForApplications = (apps: readonly WizardApp[]): Promise<readonly WizardApp[]> =>
  Promise.all(
    apps.map(async (app) => {
      logger.info(`${app.nameShort}: Fetching for dynamic data`);
      const [found, integrity] = await Promise.all([getAppDownloadData(app), getIntegrityData(app)]);
      const dynamic = { ...integrity, ...found };
      // Log the names only: everybody who knows the address can download the package.
      logger.info(`${app.nameShort} dynamic data: ${Object.keys(dynamic).join(', ')}`);
      const size = sizeOf(app, integrity.contentLenght);
      return { ...app, ...(size && { apkSize: size }), ...dynamic };
    }),
  );
