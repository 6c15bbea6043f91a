const { withAppDelegate, withMainActivity } = require('expo/config-plugins');
const put = require('./put');

const ANDROID_NAME = (name) => `getMainComponentName(): String = "${name}"`;

const FACTORY = '  var reactNativeFactory: RCTReactNativeFactory?\n';

/** The generated projects start a component called "main"; this app registers another name. */
module.exports = (config, name) => {
  const android = withMainActivity(config, put.insteadOf(ANDROID_NAME('main'), ANDROID_NAME(name)));
  return withAppDelegate(android, put.after(FACTORY, `  let reactNativeFactoryModuleName = "${name}"\n`));
};
