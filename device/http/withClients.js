const { withAppDelegate, withMainActivity, withMainApplication } = require('expo/config-plugins');
const put = require('../../plugins/put');

const IOS_START = '    let delegate = ReactNativeDelegate()\n';

const IOS_STORES_NOTHING = `    URLCache.shared.memoryCapacity = 0
    URLCache.shared.diskCapacity = 0
    URLCache.shared.removeAllCachedResponses()
`;

const ANDROID_START = '    loadReactNative(this)\n';

const ANDROID_CLIENT = `    com.facebook.react.modules.network.OkHttpClientProvider.run {
      setOkHttpClientFactory {
        createClientBuilder()
          .connectionPool(connections)
          .connectTimeout(10, java.util.concurrent.TimeUnit.SECONDS)
          .pingInterval(20, java.util.concurrent.TimeUnit.SECONDS)
          .build()
      }
    }
    cacheDir.resolve("http-cache").deleteRecursively()
`;

const ANDROID_APP = 'class MainApplication : Application(), ReactApplication {\n';

const CONNECTIONS = '  val connections = okhttp3.ConnectionPool()\n';

const ANDROID_SCREEN = 'class MainActivity : ReactActivity() {\n';

const NEW_CONNECTIONS = `  override fun onRestart() {
    super.onRestart()
    kotlin.concurrent.thread { (application as MainApplication).connections.evictAll() }
  }

`;

/**
 * The phones' own clients keep each answer readable on the storage that no server forbids to keep, also for the phone's
 * next user. It may hold names, and the session's cookies.
 *
 * React Native sets Android's client no time limit. So it would stay for ever with an address that leads nowhere, though
 * the server has others. And it would go on sending into a connection that the network has forgotten, as some do while the
 * phone sleeps: a user who comes back gets new ones, and meanwhile the client asks whether the server is still there.
 */
module.exports = (config) => {
  const iphones = withAppDelegate(config, put.before(IOS_START, IOS_STORES_NOTHING));
  const client = withMainApplication(iphones, put.before(ANDROID_START, ANDROID_CLIENT));
  const connections = withMainApplication(client, put.after(ANDROID_APP, CONNECTIONS));
  return withMainActivity(connections, put.after(ANDROID_SCREEN, NEW_CONNECTIONS));
};
