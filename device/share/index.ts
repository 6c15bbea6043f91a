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

/**
 * Shows the file in the viewer of iOS, which also saves it and sends it on. The viewer lies on the window in front, even
 * if that is just closing, and would keep it there. So it waits until the app has finished what it is doing.
 */
async function openOnIphone(uri: string, mimeType: string): Promise<void> {
  // Android has to do without this library (`package.json`): it would claim the address at which the web view hands out
  // its files. There it fails to load.
  const { viewDocument } = await import('@react-native-documents/viewer');
  await new Promise((resolve) => setTimeout(resolve));
  await viewDocument({ uri, mimeType });
}

export const saveFile: SaveFile = async (path, type) =>
  Platform.OS !== 'android' || Boolean(await askScreen('Save', { data: addressOf(path), type }));

export const openFile: OpenFile = async (path, mimeType) => {
  const file = nativeFile(path);
  if (!file.exists) throw new Error(`There is no file at ${path}`);
  const { uri, contentUri } = file as unknown as Addresses;
  if (Platform.OS === 'android') {
    await startActivity('android.intent.action.VIEW', { data: contentUri, type: mimeType, flags: READ_GRANTED });
  } else {
    await openOnIphone(uri, mimeType);
  }
};
