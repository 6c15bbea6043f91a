const { withAppDelegate } = require('expo/config-plugins');

const START = '    let delegate = ReactNativeDelegate()\n';

const NOTHING_STORED = `    // iOS would keep the servers' answers readable on the storage, also for the phone's next user.
    URLCache.shared.memoryCapacity = 0
    URLCache.shared.diskCapacity = 0
    URLCache.shared.removeAllCachedResponses()
`;

/** Android's client stores no answers by itself. */
module.exports = (config) =>
  withAppDelegate(config, (delegate) => {
    const { modResults } = delegate;
    if (!modResults.contents.includes(START)) throw new Error('The generated project starts in another way');
    if (!modResults.contents.includes(NOTHING_STORED)) {
      modResults.contents = modResults.contents.replace(START, NOTHING_STORED + START);
    }
    return delegate;
  });
