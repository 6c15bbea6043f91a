import type { WebViewProps } from 'react-native-webview';
import { openLink } from '../links';

const PAGE = /^(https?:|about:blank)/i;

/**
 * Keeps the view on pages. By itself the library would hand every other address to the phone, which may start any app
 * for it. So all addresses come to the question here, and only those of known kinds leave the app.
 */
export const pagesOnly = {
  originWhitelist: ['*'],
  onShouldStartLoadWithRequest: ({ url }) => {
    const isPage = PAGE.test(url);
    if (!isPage) openLink(url).catch(() => {});
    return isPage;
  },
} satisfies WebViewProps;
