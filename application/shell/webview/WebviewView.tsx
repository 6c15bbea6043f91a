import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Logger } from '../../../base/log/Logger';
import { paramsOf, type ScreenProps } from '../../../base/navigation';
import { WebPage } from '../../../device/webView';
import { isKalborHost, passJSessionCookieToOryginalUrl } from './KalborCookiesHandler';

const logger = new Logger('Webview-View');

/** The page sets its session cookie a little after it has loaded. */
const COOKIE_DELAY = 1500;

export default function WebviewView({ navigation }: ScreenProps) {
  const [uri] = useState(() => paramsOf<'Webview'>(navigation).uri ?? '');
  useEffect(() => logger.info(`Source: ${JSON.stringify({ uri })}`), [uri]);

  const passSession = () => {
    logger.debug(`Loading site: ${JSON.stringify(uri)}`, true);
    if (!isKalborHost(uri)) return;
    // Do not cancel this when the user leaves the page: the next visit needs the session.
    setTimeout(() => {
      passJSessionCookieToOryginalUrl(uri, new URL(uri).origin).catch((error) => logger.error(error));
    }, COOKIE_DELAY);
  };
  return (
    <View style={{ flex: 1 }}>
      <WebPage uri={uri} onLoad={passSession} onError={() => logger.error('onError')} />
    </View>
  );
}
