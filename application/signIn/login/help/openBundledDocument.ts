import externalGuide from '../../../../components/Static/Common/Documents/Kelt_Connect_Authentication_Quick_User_Guide_-_External_user.pdf';
import internalGuide from '../../../../components/Static/Common/Documents/Kelt_Connect_Authentication_Quick_User_Guide_-_Internal_user.pdf';
import { files } from '../../../../device/files';
import { readPackagedFile } from '../../../../device/packagedFiles';
import { openFile } from '../../../../device/share';

export const EXTERNAL_GUIDE = 'Kelt_Connect_Authentication_Quick_User_Guide_-_External_user.pdf';
export const INTERNAL_GUIDE = 'Kelt_Connect_Authentication_Quick_User_Guide_-_Internal_user.pdf';

const documents = { [EXTERNAL_GUIDE]: externalGuide, [INTERNAL_GUIDE]: internalGuide };

/** Opens a document that came with the app. It is copied first: other apps can only read the copy. */
export async function openBundledDocument(name: keyof typeof documents, mimeType: string): Promise<void> {
  const path = `${files.folders.documents}/${name}`;
  if (!(await files.exists(path))) await files.write(path, await readPackagedFile(documents[name]));
  await openFile(path, mimeType);
}
