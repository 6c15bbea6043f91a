const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const root = join(__dirname, '..');

/** Needed at once in any case; and Redux, imported as it is, would bring a second copy of immer. */
const EAGER = ['react', 'react/jsx-runtime', 'react/jsx-dev-runtime', 'react-native', 'immer'];

/** Bundles the app, and each page beside it that is made of its parts but is in nothing that people install. */
module.exports = (folder) => {
  const config = getDefaultConfig(folder);
  config.watchFolders = [root];
  config.resolver.nodeModulesPaths = [join(root, 'node_modules')];
  config.resolver.assetExts.push('wasm');
  // The back end's keys and databases: the bundler hands out any file that it knows, and phones ask it over the network.
  config.resolver.blockList = [config.resolver.blockList, /[\\/]\.sandbox[\\/]/].flat();

  // The build settings are written into the code, so what was compiled with others must not be taken again.
  config.cacheVersion = JSON.stringify(Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')));

  config.transformer.asyncRequireModulePath = join(root, 'device', 'root', 'importCode');

  // A module runs when something of it is first used: otherwise the start grows with every import.
  const { getTransformOptions } = config.transformer;
  config.transformer.getTransformOptions = async (...question) => {
    const { transform } = await getTransformOptions(...question);
    return { transform: { ...transform, inlineRequires: true, nonInlinedRequires: EAGER } };
  };
  return config;
};
