import type { OpenLink } from './contract';

export const openLink: OpenLink = async (url) => {
  // The opened page must not get a hold of the app's own.
  window.open(url, '_blank', 'noopener,noreferrer');
};
