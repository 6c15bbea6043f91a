import { launchImageLibraryAsync, type UIImagePickerPreferredAssetRepresentationMode } from 'expo-image-picker';
import { deviceInformation } from '../info';
import type { LocalFile } from '../upload';

/** iPhones keep pictures in a format that many computers cannot open. */
const READ_BY_ALL = 'compatible' as UIImagePickerPreferredAssetRepresentationMode;

/**
 * Lets the user choose a picture from the phone's library, or from the files of a browser. Answers nothing if they
 * choose none.
 */
export async function choosePicture(): Promise<LocalFile | undefined> {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    // iOS would crop every picture to a square.
    allowsEditing: deviceInformation.platform === 'android',
    preferredAssetRepresentationMode: READ_BY_ALL,
  });
  const picture = assets?.[0];
  if (!picture) return undefined;
  const { uri, fileName, mimeType } = picture;
  return { uri, name: fileName || uri.slice(uri.lastIndexOf('/') + 1), type: mimeType || 'image/jpeg' };
}
