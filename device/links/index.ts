import { Linking } from 'react-native';
import { openingOnlyOpenable } from './openable';

export { isOpenable } from './openable';

export const openLink = openingOnlyOpenable((url) => Linking.openURL(url));
