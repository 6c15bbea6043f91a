import type { ModuleDeployment } from '../../../../base/session';
import { callIfFunc } from '../../../../base/utils/CallbackUtil';
import { type CodePackage, codeUpdates, type Offer } from '../../../../device/codeUpdates';
import { asCodePushError, type CodePushError, ErrorTypes } from './CodePushError';
import { logger, settleLastInstallation } from './failedUpdate';
import { askForOffer, download } from './install';
import { chosenDeploymentKey, isAvailableOffline } from './packages';
import { SyncStatus, type SyncStatusCallback } from './SyncStatus';

export type DownloadedPackage = CodePackage & { readonly key: string };

export interface DownloadOptions {
  readonly deployments: readonly ModuleDeployment[];
  /** Adds the default deployment where the list lacks it. */
  readonly addDefault?: boolean;
  /** Called once. Even with an error it gets what was downloaded. */
  readonly finishedCallback?: (
    error: CodePushError | undefined,
    downloaded: readonly DownloadedPackage[],
    isIncompatible: boolean,
  ) => unknown;
  readonly syncStatusChangeCallback?: SyncStatusCallback;
}

function keysOf({ deployments, addDefault }: DownloadOptions): ReadonlySet<string> {
  const keys = deployments.map((deployment) =>
    deployment.default ? deployment.key || codeUpdates.defaultDeploymentKey : deployment.key,
  );
  if (addDefault) keys.push(codeUpdates.defaultDeploymentKey);
  return new Set(keys.filter((key): key is string => Boolean(key)));
}

type Report = (...values: Parameters<SyncStatusCallback>) => void;
type Outcome = CodePackage | 'incompatible' | undefined;

/** A phone that keeps only one deployment gets the code of another when the user switches to it. */
const isKept = async (key: string) =>
  codeUpdates.isEnabled && (codeUpdates.keepsPackages || key === (await chosenDeploymentKey()));

async function downloadNewest(key: string, report: Report): Promise<Outcome> {
  const offer: Offer = (await isKept(key)) ? await askForOffer(key) : { kind: 'none' };
  if (offer.kind === 'incompatible') return 'incompatible';
  if (offer.kind !== 'available') {
    const stored = await codeUpdates.stored(key);
    const status = (await isAvailableOffline(key)) ? SyncStatus.UP_TO_DATE : SyncStatus.NO_PACKAGE;
    report(status, stored?.label, stored ?? { deploymentKey: key });
    return undefined;
  }
  report(SyncStatus.DOWNLOADING_PACKAGE, offer.offered.label, offer.offered);
  return download(offer.offered);
}

/** Downloads the newest packages without switching. One that fails does not keep the others from coming. */
export async function downloadDeployments(options: DownloadOptions): Promise<void> {
  const report: Report = (...values) => callIfFunc(options.syncStatusChangeCallback, ...values);
  const downloaded: DownloadedPackage[] = [];
  let isIncompatible = false;
  let failure: CodePushError | undefined;

  await settleLastInstallation();
  for (const key of keysOf(options)) {
    try {
      const outcome = await downloadNewest(key, report);
      if (outcome === 'incompatible') isIncompatible = true;
      else if (outcome) downloaded.push({ ...outcome, key });
    } catch (cause) {
      const error = asCodePushError(cause, key);
      logger.error(error);
      failure ??= error;
      if (error.type === ErrorTypes.NO_SPACE) {
        failure = error;
        break;
      }
      report(SyncStatus.UNKNOWN_ERROR, undefined, { deploymentKey: key });
    }
  }
  await options.finishedCallback?.(failure, downloaded, isIncompatible);
}
