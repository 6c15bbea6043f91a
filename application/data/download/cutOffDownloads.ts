import { files } from '../../../device/files';
import { isDownloadInProgress } from './downloadDb';

/** Runs at the start. Nobody goes on with the downloads that were under way when the last run of the app was killed. */
export async function removeCutOffDownloads(): Promise<void> {
  for (const path of await files.list(files.folders.temporary)) {
    // Android can open the app's window anew while the app is at work.
    if (isDownloadInProgress()) return;
    if (/\.db(-journal)?$/.test(path)) await files.remove(path);
  }
}
