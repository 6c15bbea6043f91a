const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const root = join(__dirname, '..');

/** The start needs these anyway. Also, Redux would otherwise bring a second copy of immer. */
const EAGER = ['react', 'react/jsx-runtime', 'react/jsx-dev-runtime', 'react-native', 'immer'];

/** Bundles the app. It also bundles pages that use parts of the app, but are not installed with it. */
module.exports = (folder) => {
  const config = getDefaultConfig(folder);
  config.watchFolders = [root];
  config.resolver.nodeModulesPaths = [join(root, 'node_modules')];
  config.resolver.assetExts.push('wasm');
  // Leave out the back end's keys and databases: the bundler serves every file it knows, also over the network.
  config.resolver.blockList = [config.resolver.blockList, /[\\/]\.sandbox[\\/]/].flat();

  // The build settings become part of the code. So code that was compiled with others must not be used again.
  config.cacheVersion = JSON.stringify(Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')));

  config.transformer.asyncRequireModulePath = join(root, 'device', 'root', 'importCode');

  // Run a module only when something of it is used: otherwise every import makes the start longer.
  const { getTransformOptions } = config.transformer;
  config.transformer.getTransformOptions = async (...question) => {
    const { transform } = await getTransformOptions(...question);
    return { transform: { ...transform, inlineRequires: true, nonInlinedRequires: EAGER } };
  };
  return config;
};
