import type { ModuleDeployment } from '../../../../base/session';
import type { AppDispatch } from '../../../../base/store';
import { t } from '../../../../base/texts';
import {
  CodePushService,
  type DownloadedPackage,
  type SyncStatusCallback,
  updateDownloadedStatus,
} from '../../../data/modules';
import type { ProgressKeys } from '../../../signIn/updates/progressText';
import { checkFreeSpace, log, nameOfModule, prepareDownloadingDescription, STORE_NAME } from '../common';
import { modulesListUiActions } from '../messages';
import { types } from '../slice';

const { showError, spinnerDescription, toggleSpinner } = modulesListUiActions;
const { ErrorTypes, SyncStatus } = CodePushService;

const UP_TO_DATE: ProgressKeys = ['CodePush.UpToDateApplicationUpdate', 'CodePush.UpToDate'];
const FAILED: ProgressKeys = ['CodePush.DownloadingApplicationUpdateError', 'CodePush.DownloadingError'];

/** The downloaded code. The newest package of a module may need a newer version of the app itself. */
export interface DownloadedPackages {
  readonly packages: readonly DownloadedPackage[];
  readonly isIncompatible: boolean;
}

function noPackageText(name: string, label?: string): string {
  if (name) return t('CodePush.NoPackageModule', { module: name });
  return label ? `${t('CodePush.NoPackage')} "${label}"` : t('CodePush.NoPackage');
}

function resultText(downloaded: number, upToDate: number): string {
  if (downloaded > 0 || upToDate === 0) return t('CodePush.Downloaded', { count: downloaded });
  return t(upToDate > 1 ? 'CodePush.UpToDateAll' : 'CodePush.UpToDate');
}

/** Downloads the modules' code. Fails when there is no space for it. */
export async function downloadDeploymentOptions(
  options: readonly ModuleDeployment[],
  dispatch: AppDispatch,
): Promise<DownloadedPackages> {
  if (!(await checkFreeSpace())) return { packages: [], isIncompatible: false };
  dispatch(toggleSpinner(true, t('CodePush.DownloadingAll')));

  let upToDate = 0;
  const report: SyncStatusCallback = (status, label, pkg) => {
    const text = (keys?: ProgressKeys) => prepareDownloadingDescription(options, label, pkg, keys);
    if (status === SyncStatus.UP_TO_DATE) {
      upToDate += 1;
      dispatch(spinnerDescription(text(UP_TO_DATE)));
    } else if (status === SyncStatus.DOWNLOADING_PACKAGE) {
      dispatch(spinnerDescription(text()));
    } else if (status === SyncStatus.UNKNOWN_ERROR) {
      dispatch(showError(text(FAILED)));
    } else if (status === SyncStatus.NO_PACKAGE) {
      dispatch(showError(noPackageText(nameOfModule(options, pkg), label)));
    }
  };

  let outcome: DownloadedPackages = { packages: [], isIncompatible: false };
  await CodePushService.downloadDeployments({
    deployments: options,
    addDefault: options.length > 1 || (options.length === 1 && !options[0]?.key),
    syncStatusChangeCallback: report,
    finishedCallback: async (error, packages, isIncompatible) => {
      outcome = { packages, isIncompatible };
      if (packages.length > 0) await dispatch(updateDownloadedStatus());
      if (error?.type === ErrorTypes.NO_SPACE) throw error;
      if (isIncompatible) {
        dispatch(types.DOWNLOADING_DEPLOYMENTS({ downloadInProgress: true, spinnerDescription: '' }));
        dispatch(showError(t('CodePush.IncompatibleBinary', { store: STORE_NAME })));
      } else if (error) {
        log.error(error);
        dispatch(showError(t('CodePush.DownloadingAllError')));
      } else {
        dispatch(spinnerDescription(resultText(packages.length, upToDate)));
      }
    },
  });
  return outcome;
}
