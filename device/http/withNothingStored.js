const { withAppDelegate, withMainApplication } = require('expo/config-plugins');

const IOS_START = '    let delegate = ReactNativeDelegate()\n';

const NOTHING_STORED_ON_IOS = `    // iOS would keep the servers' answers readable on the storage, also for the phone's next user.
    URLCache.shared.memoryCapacity = 0
    URLCache.shared.diskCapacity = 0
    URLCache.shared.removeAllCachedResponses()
`;

const ANDROID_START = '    loadReactNative(this)\n';

const NOTHING_STORED_ON_ANDROID = `    // React Native would keep the servers' answers readable on the storage, also for the phone's next user.
    com.facebook.react.modules.network.OkHttpClientProvider.run {
      setOkHttpClientFactory { createClientBuilder().build() }
    }
    cacheDir.resolve("http-cache").deleteRecursively()
`;

const before = (start, more) => (source) => {
  const { modResults } = source;
  if (!modResults.contents.includes(start)) throw new Error('The generated project starts in another way');
  if (!modResults.contents.includes(more)) modResults.contents = modResults.contents.replace(start, more + start);
  return source;
};

/** Servers seldom forbid to store an answer, and it may hold names, addresses and the session's cookies. */
module.exports = (config) =>
  withMainApplication(
    withAppDelegate(config, before(IOS_START, NOTHING_STORED_ON_IOS)),
    before(ANDROID_START, NOTHING_STORED_ON_ANDROID),
  );
