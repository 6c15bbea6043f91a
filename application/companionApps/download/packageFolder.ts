import { hasElapsed } from '../../../base/utils/elapsed';
import { files } from '../../../device/files';

export const PACKAGE_FOLDER = `${files.folders.documents}/Apks`;

const HOUR = 3_600_000;

/** Android may have ended the app while its user was in the installer. Then its package is still there. */
export async function deleteOldPackages(): Promise<void> {
  for (const path of await files.list(PACKAGE_FOLDER)) {
    if (hasElapsed(HOUR, await files.writtenAt(path))) await files.remove(path);
  }
}
