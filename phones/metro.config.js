const config = require('../scripts/bundler')(require('node:path').join(__dirname, '..'));
const { resolveRequest } = config.resolver;

/** This library works on a second thread, which only a real phone has. For tests it brings a stand-in. */
const WORKLETS = 'react-native-worklets';

config.resolver.resolveRequest = (context, name, platform) =>
  name === WORKLETS
    ? { type: 'sourceFile', filePath: require.resolve(`${WORKLETS}/src/mock.ts`) }
    : (resolveRequest ?? context.resolveRequest)(context, name, platform);

module.exports = config;
