import { SettingsService } from '../../../base/settings';
import { t } from '../../../base/texts';
import { callIfFunc } from '../../../base/utils/CallbackUtil';
import { showDialog } from '../../../device/dialog';
import type { Connection } from '../../../device/network';
import { NetInfoWrapper } from './NetInfoWrapper';

/** The lower, the better. The setting "Limit data over" names the highest rank that may carry synchronisation. */
export const connectionTypeRank: Readonly<Record<string, number>> = { wifi: 1, '4g': 3, '3g': 4, '2g': 5, unknown: 6 };
const UNKNOWN = 6;
/** A generation that is not in the list is newer, and carries at least what 4G does. */
const NEWER_GENERATION = 3;

let rank = UNKNOWN;

function updateRank({ type, details }: Connection): void {
  if (type === 'wifi') rank = 1;
  if (type !== 'cellular') return;
  const generation = details?.cellularGeneration;
  rank = generation ? (connectionTypeRank[generation] ?? NEWER_GENERATION) : UNKNOWN;
}

/** Begins with this connection and follows every change. */
export function loadConnectionType(connection: Connection): void {
  NetInfoWrapper.addEventListener(updateRank);
  updateRank(connection);
}

export const isSynchronizationEnabled = (): boolean => SettingsService.getEnableSynchronization();

export const isSyncAllowed = (): boolean => isSynchronizationEnabled() && rank <= SettingsService.getLimitDataUsageOn();

let isAsking = false;

/** Asks a user who has switched off automatic synchronisation whether to download new changes. */
export function syncRequestAlert(onYes?: () => unknown, onNo?: () => unknown): void {
  if (isAsking) return;
  isAsking = true;
  const answered = (callback?: () => unknown) => () => {
    isAsking = false;
    callIfFunc(callback);
  };
  showDialog({
    title: t('SettingsView.Sections.Synchronization.Disabled'),
    message: t('SettingsView.Sections.Synchronization.NewSyncPackagesAvailable'),
    buttons: [
      { text: t('Commons.Yes'), onPress: answered(onYes) },
      { text: t('Commons.No'), onPress: answered(onNo) },
    ],
    onDismiss: answered(onNo),
  });
}
