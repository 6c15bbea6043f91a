import { files } from '../files';

/** The picker copies each picture to this folder before the app gets it, and leaves it there. */
const COPIES = `${files.folders.temporary}/ImagePicker`;

/** Runs at the start. What was attached to a report has a copy of its own. */
export async function removePickedPictures(): Promise<void> {
  for (const path of await files.list(COPIES)) await files.remove(path);
}
