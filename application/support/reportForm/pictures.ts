import { Logger } from '../../../base/log/Logger';
import { files } from '../../../device/files';
import { newUuid } from '../../../device/random';
import { type LocalFile, readLocalFile } from '../../../device/upload';

const log = new Logger('ReportPictures');

const FOLDER = `${files.folders.documents}/unsentReports`;
const OWN = 'file://';

const uriOf = (name: string) => `${OWN}${FOLDER}/${name}`;

/** Copies a chosen picture, since the picker's own file may be gone at the next start. */
export async function keepPicture(picture: LocalFile): Promise<LocalFile> {
  const ending = /\.\w{1,5}$/.exec(picture.name)?.[0] ?? '';
  const name = `${newUuid()}${ending}`;
  await files.write(`${FOLDER}/${name}`, await readLocalFile(picture));
  return { ...picture, uri: uriOf(name) };
}

/** Finds the copy again: an update of the app may have moved its folders. */
export const findPicture = (picture: LocalFile): LocalFile => ({
  ...picture,
  uri: uriOf(picture.uri.slice(picture.uri.lastIndexOf('/') + 1)),
});

export function dropPictures(pictures: readonly LocalFile[]): void {
  for (const { uri } of pictures) files.remove(uri.slice(OWN.length)).catch((error) => log.warn(error));
}
