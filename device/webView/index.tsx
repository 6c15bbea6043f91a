import { WebView } from 'react-native-webview';
import type { WebPageProps } from './contract';

const nothing = () => <></>;

export const WebPage = ({ uri, onLoad, onError }: WebPageProps) => (
  <WebView
    source={{ uri }}
    javaScriptEnabled
    sharedCookiesEnabled
    thirdPartyCookiesEnabled
    onLoad={onLoad}
    onError={onError}
    renderError={nothing}
  />
);
