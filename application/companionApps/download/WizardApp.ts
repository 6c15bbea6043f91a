import type { ExternalMobileAppConfig } from '../catalogue';
import type { PortalPackage } from '../editions';

/** A companion app that is being installed, and what is known of its package. */
export interface WizardApp extends ExternalMobileAppConfig, Pick<PortalPackage, 'fileName' | 'error'> {
  /** Bytes. */
  readonly apkSize?: number;
  readonly contentLenght?: number;
  readonly contentMD5?: string;
  readonly apkDownloadUrlExpirationDate?: string;
  /** Set when the user comes back from the installer: whether the app is on the phone. */
  readonly isInstalled?: boolean;
  /** The version that the phone had before the update. */
  readonly versionBefore?: string;
}
