const { withAppDelegate, withMainApplication } = require('expo/config-plugins');

const IOS_START = '    let delegate = ReactNativeDelegate()\n';

const NOTHING_STORED_ON_IOS = `    URLCache.shared.memoryCapacity = 0
    URLCache.shared.diskCapacity = 0
    URLCache.shared.removeAllCachedResponses()
`;

const ANDROID_START = '    loadReactNative(this)\n';

const OWN_CLIENT_ON_ANDROID = `    com.facebook.react.modules.network.OkHttpClientProvider.run {
      setOkHttpClientFactory { createClientBuilder().pingInterval(20, java.util.concurrent.TimeUnit.SECONDS).build() }
    }
    cacheDir.resolve("http-cache").deleteRecursively()
`;

const before = (start, more) => (source) => {
  const { modResults } = source;
  if (!modResults.contents.includes(start)) throw new Error('The generated project starts in another way');
  if (!modResults.contents.includes(more)) modResults.contents = modResults.contents.replace(start, more + start);
  return source;
};

/**
 * The phones' own clients keep each answer readable on the storage that no server forbids to keep, also for the phone's
 * next user. It may hold names, and the session's cookies.
 *
 * Some networks forget a connection without a word while the phone sleeps. Android's client would send all requests into
 * that one until it gives up a quarter of an hour later, so it asks now and then whether the server is still there.
 */
module.exports = (config) =>
  withMainApplication(
    withAppDelegate(config, before(IOS_START, NOTHING_STORED_ON_IOS)),
    before(ANDROID_START, OWN_CLIENT_ON_ANDROID),
  );
