import type { WebViewProps } from 'react-native-webview';
import { openLink } from '../links';

const PAGE = /^(https?:|about:blank)/i;

/**
 * Keeps the view on pages. Left alone, the library hands every other address of a page to the phone, which may start any
 * app with it. All are let through to the question here, where only those of known kinds leave the app.
 */
export const pagesOnly = {
  originWhitelist: ['*'],
  onShouldStartLoadWithRequest: ({ url }) => {
    const isPage = PAGE.test(url);
    if (!isPage) openLink(url).catch(() => {});
    return isPage;
  },
} satisfies WebViewProps;
