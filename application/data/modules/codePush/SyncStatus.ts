import type { CodePackage } from '../../../../device/codeUpdates';

export const SyncStatus = {
  CHECKING_FOR_UPDATE: 'CHECKING_FOR_UPDATE',
  UP_TO_DATE: 'UP_TO_DATE',
  DOWNLOADING_PACKAGE: 'DOWNLOADING_PACKAGE',
  INSTALLING_UPDATE: 'INSTALLING_UPDATE',
  /** The package was on the phone already. */
  INSTALLING_LOCAL_PACKAGE: 'INSTALLING_LOCAL_PACKAGE',
  /** A newer package replaces the one that was on the phone. */
  UPDATE_AND_BACKUP_PREVIOUS_PACKAGE: 'UPDATE_AND_BACKUP_PREVIOUS_PACKAGE',
  NO_PACKAGE: 'NO_PACKAGE',
  UNKNOWN_ERROR: 'UNKNOWN_ERROR',
  NO_SPACE_LEFT: 'NO_SPACE_LEFT',
  /** A development build runs the code of its developer, whatever is published. */
  DEV_MODE: 'DEV_MODE',
} as const;

export type SyncStatus = (typeof SyncStatus)[keyof typeof SyncStatus];

/** At least the deployment that a status is about. */
export type ReportedPackage = Pick<CodePackage, 'deploymentKey'> & Partial<CodePackage>;

export type SyncStatusCallback = (status: SyncStatus, updateLabel?: string, pkg?: ReportedPackage) => void;
