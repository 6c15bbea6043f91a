const { withAppDelegate, withMainActivity } = require('expo/config-plugins');

const replace = (config, from, to) => {
  if (!config.modResults.contents.includes(from)) throw new Error(`The generated project has no ${from}`);
  config.modResults.contents = config.modResults.contents.replace(from, to);
  return config;
};

const PROVIDER = 'ExpoReactNativeFactoryProvider {\n';

/**
 * The generated projects start a component called "main"; this app registers another name. Stands before
 * `expo-build-properties` in the list: that one makes the provider, and what stands later there works first.
 */
module.exports = (config, name) => {
  const android = withMainActivity(config, (activity) =>
    replace(activity, 'getMainComponentName(): String = "main"', `getMainComponentName(): String = "${name}"`),
  );
  return withAppDelegate(android, (delegate) =>
    replace(delegate, PROVIDER, `${PROVIDER}  let reactNativeFactoryModuleName = "${name}"\n\n`),
  );
};
