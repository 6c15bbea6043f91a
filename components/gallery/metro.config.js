const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

// A project of its own beside the app's, so that nothing of it is in what people install.
const config = getDefaultConfig(__dirname);
const root = join(__dirname, '../..');
config.watchFolders = [root];
config.resolver.nodeModulesPaths = [join(root, 'node_modules')];
config.resolver.assetExts.push('wasm');

module.exports = config;
