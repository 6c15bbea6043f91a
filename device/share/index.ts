import { shareAsync } from 'expo-sharing';
import { Platform } from 'react-native';
import { startActivity } from '../activities';
import { askScreen } from '../activities/ownScreens';
import { addressOf, nativeFile } from '../files/nativeFile';
import type { OpenFile, SaveFile } from './contract';

/** The compiler sees the library's types for a browser, which lack these. */
interface Addresses {
  readonly uri: string;
  /** The address under which another app may read the file. */
  readonly contentUri: string;
}

const READ_GRANTED = 1;

export const saveFile: SaveFile = async (path, type) =>
  Platform.OS !== 'android' || Boolean(await askScreen('Save', { data: addressOf(path), type }));

export const openFile: OpenFile = async (path, mimeType) => {
  const file = nativeFile(path);
  if (!file.exists) throw new Error(`There is no file at ${path}`);
  const { uri, contentUri } = file as unknown as Addresses;
  if (Platform.OS === 'android') {
    await startActivity('android.intent.action.VIEW', { data: contentUri, type: mimeType, flags: READ_GRANTED });
  } else {
    await shareAsync(uri, { mimeType });
  }
};
