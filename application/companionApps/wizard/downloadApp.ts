import { Logger } from '../../../base/log/Logger';
import type { AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { stayAwake } from '../../../device/awake';
import { authSessionData } from '../catalogue';
import { ApkDownloadManager, type WizardApp } from '../download';
import { beginDownload } from './run';
import { appsWizardSlice } from './slice';

const logger = new Logger('AppsWizard-Actions');
const types = appsWizardSlice.actions;

const REASONS: Readonly<Record<number, string>> = { 401: ': User Unauthorized', 500: ': APK source error' };

function cookiesFor({ customConfig }: WizardApp) {
  const { customNetscaler, sendCustomNetscalerCookiesForDownload } = customConfig ?? {};
  return customNetscaler && sendCustomNetscalerCookiesForDownload
    ? authSessionData.getCookiesForCustomUrl(customNetscaler)
    : authSessionData.getCookiesFromNetScaler();
}

const progressText = (received: number, total: number) =>
  `${t('AppsWizard.Downloading')}: ${total ? Math.ceil((received / total) * 100) : 0}%`;

/** Downloads and checks an app's package. Answers whether it can be installed; if not, the user reads why. */
export const downloadPackage =
  (app: WizardApp): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    logger.info(`Download app: ${app.nameShort}`);
    const { signal } = beginDownload();
    const onProgress = (received: number, total: number) => {
      if (!signal.aborted) dispatch(types.SET_LOADING_SPINNER(progressText(received, total)));
    };
    const fail = (reason = '') => {
      dispatch(types.SET_LOADING_SPINNER());
      dispatch(types.SHOW_ERROR(t('AppsWizard.DownloadError') + reason));
      return false;
    };
    onProgress(0, 0);
    const sleep = stayAwake();
    try {
      const answer = await ApkDownloadManager.downloadApk(app, await cookiesFor(app), { signal, onProgress });
      // The user has cancelled, and is on another step by now.
      if (signal.aborted) return false;
      logger.info(`Download apk for ${app.nameShort} finished. Response status: ${answer.status}`);
      if (answer.status !== 200) return fail(REASONS[answer.status]);
      const isWhole = await ApkDownloadManager.checkApk(app, answer);
      if (signal.aborted) return false;
      return isWhole || fail();
    } catch (error) {
      if (signal.aborted) return false;
      // Some phones name the address in their error message, and everybody who knows it can download the package.
      const reason = Logger.formatErrorLog(error);
      const address = app.apkFileDownloadUrl;
      logger.error(address ? reason.replaceAll(address, 'the package') : reason);
      return fail();
    } finally {
      sleep();
    }
  };
