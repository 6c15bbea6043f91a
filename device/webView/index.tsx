import { WebView } from 'react-native-webview';
import type { WebPageProps } from './contract';
import { pagesOnly } from './pagesOnly';

const nothing = () => <></>;

export const WebPage = ({ uri, onLoad, onError }: WebPageProps) => (
  <WebView
    {...pagesOnly}
    source={{ uri }}
    javaScriptEnabled
    sharedCookiesEnabled
    thirdPartyCookiesEnabled
    onLoad={onLoad}
    onError={onError}
    renderError={nothing}
  />
);
