const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const root = join(__dirname, '..');

/** For a page of its own beside the app, made of the app's parts: nothing of it is in what people install. */
module.exports = (folder) => {
  const config = getDefaultConfig(folder);
  config.watchFolders = [root];
  config.resolver.nodeModulesPaths = [join(root, 'node_modules')];
  config.resolver.assetExts.push('wasm');
  return config;
};
