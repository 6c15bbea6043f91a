import { launchImageLibraryAsync } from 'expo-image-picker';
import { deviceInformation } from '../info';
import type { LocalFile } from '../upload';

/**
 * Lets the user choose one picture from the phone's library; in a browser, from its files.
 * Answers nothing when the user leaves without one.
 */
export async function choosePicture(): Promise<LocalFile | undefined> {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    // iOS would cut every picture to a square.
    allowsEditing: deviceInformation.platform === 'android',
  });
  const picture = assets?.[0];
  if (!picture) return undefined;
  const { uri, fileName, mimeType } = picture;
  return { uri, name: fileName || uri.slice(uri.lastIndexOf('/') + 1), type: mimeType || 'image/jpeg' };
}
