import { openingOnlyOpenable } from './openable';

export { isOpenable } from './openable';

export const openLink = openingOnlyOpenable(async (url) => {
  // For a call or a mail, a new tab would stay empty.
  if (/^(tel|mailto):/i.test(url)) window.location.assign(url);
  // The opened page must not get access to the app's own.
  else window.open(url, '_blank', 'noopener,noreferrer');
});
