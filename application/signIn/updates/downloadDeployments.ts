import { t } from '../../../base/texts';
import { callIfFunc } from '../../../base/utils/CallbackUtil';
import {
  type AvailableApplication,
  CodePushService,
  type DownloadedPackage,
  type DownloadOptions,
  phonePlatform,
} from '../../data/modules';
import { initializationLog } from '../loading/initializationLog';
import { DOWNLOADING, type ProgressKeys, progressText } from './progressText';

const { SyncStatus } = CodePushService;

const FAILED: ProgressKeys = ['CodePush.DownloadingApplicationUpdateError', 'CodePush.DownloadingError'];

function resultText(downloaded: number, upToDate: number): string {
  if (downloaded > 0) return t('CodePush.Downloaded', { count: downloaded });
  return t(upToDate > 0 ? 'CodePush.UpToDate' : 'CodePush.NoPackage');
}

/** Downloads the code of all the modules. Fails with the update service's error. */
export async function downloadDeployments(
  modules: readonly AvailableApplication[] = [],
  onInfo?: (text: string) => void,
  onError?: (text: string) => void,
): Promise<readonly DownloadedPackage[]> {
  const deployments = modules.flatMap(({ name, deployments = [] }) =>
    deployments.map((deployment) => ({ ...deployment, name })),
  );
  let upToDate = 0;
  let outcome: Parameters<NonNullable<DownloadOptions['finishedCallback']>> = [undefined, [], false];

  await CodePushService.downloadDeployments({
    deployments,
    syncStatusChangeCallback: (status, label, pkg) => {
      const name = deployments.find(({ key }) => key === pkg?.deploymentKey)?.name;
      if (status === SyncStatus.UP_TO_DATE) upToDate += 1;
      if (status === SyncStatus.DOWNLOADING_PACKAGE) callIfFunc(onInfo, progressText(DOWNLOADING, name, label));
      if (status === SyncStatus.UNKNOWN_ERROR) callIfFunc(onError, progressText(FAILED, name, label));
    },
    finishedCallback: (...values) => {
      outcome = values;
    },
  });

  const [error, downloaded = [], isIncompatible] = outcome;
  if (error) throw error;
  if (isIncompatible) {
    const store = phonePlatform() === 'ios' ? 'App Store' : 'Google Play';
    initializationLog.warn(t('CodePush.IncompatibleBinary', { store }));
  }
  callIfFunc(onInfo, resultText(downloaded.length, upToDate));
  return downloaded;
}
