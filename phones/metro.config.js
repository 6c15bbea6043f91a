const config = require('../scripts/bundler')(require('node:path').join(__dirname, '..'));
const { resolveRequest } = config.resolver;

/** Only a real phone has the second thread that this library works on. It brings a stand-in of its own for tests. */
const WORKLETS = 'react-native-worklets';

config.resolver.resolveRequest = (context, name, platform) =>
  name === WORKLETS
    ? { type: 'sourceFile', filePath: require.resolve(`${WORKLETS}/src/mock.ts`) }
    : (resolveRequest ?? context.resolveRequest)(context, name, platform);

module.exports = config;
