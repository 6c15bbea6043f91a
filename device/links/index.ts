import { Linking } from 'react-native';
import { openingOnlyOpenable } from './openable';

export { isOpenable } from './openable';

// Before iOS 17 a number with blanks is no address. No dialler needs them.
const dialled = (url: string) => (/^tel:/i.test(url) ? url.replace(/\s/g, '') : url);

export const openLink = openingOnlyOpenable((url) => Linking.openURL(dialled(url)));
