import type { ExternalMobileAppConfig } from '../catalogue';
import type { PortalPackage } from '../editions';

/** A companion app while it is installed, with what was found out about its package. */
export interface WizardApp extends ExternalMobileAppConfig, Pick<PortalPackage, 'fileName' | 'error'> {
  /** Bytes. */
  readonly apkSize?: number;
  readonly contentLenght?: number;
  readonly contentMD5?: string;
  readonly apkDownloadUrlExpirationDate?: string;
  /** Set once the user came back from the installer: whether the app was there. */
  readonly isInstalled?: boolean;
  /** The version that was there before, when a newer one takes its place. */
  readonly versionBefore?: string;
}
