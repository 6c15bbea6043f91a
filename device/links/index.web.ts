import { openingOnlyOpenable } from './openable';

export { isOpenable } from './openable';

export const openLink = openingOnlyOpenable(async (url) => {
  // A call or a mail opens no page: it would leave an empty tab behind.
  if (/^(tel|mailto):/i.test(url)) window.location.assign(url);
  // The opened page must not get a hold of the app's own.
  else window.open(url, '_blank', 'noopener,noreferrer');
});
