import { Linking } from 'react-native';
import type { OpenLink } from './contract';

export const openLink: OpenLink = async (url) => {
  await Linking.openURL(url);
};
