const { withAppDelegate, withMainActivity } = require('expo/config-plugins');

const rename = (config, from, to) => {
  if (!config.modResults.contents.includes(from)) throw new Error(`The generated project has no ${from} to rename`);
  config.modResults.contents = config.modResults.contents.replace(from, to);
  return config;
};

/** The generated projects start a component called "main"; this app registers another name. */
module.exports = (config, name) => {
  const android = withMainActivity(config, (activity) =>
    rename(activity, 'getMainComponentName(): String = "main"', `getMainComponentName(): String = "${name}"`),
  );
  return withAppDelegate(android, (delegate) =>
    rename(delegate, 'withModuleName: "main"', `withModuleName: "${name}"`),
  );
};
