import { spawnSync } from 'node:child_process';
import { TOOLS } from './tools';

/**
 * Builds the app and starts it on a phone: `android` or `ios`, then the options of the build. The native project is made
 * anew each time. An old one may be of another environment, or lack what the app has got since.
 */
const [system = '', ...options] = process.argv.slice(2);

for (const step of [
  ['prebuild', '-p', system],
  [`run:${system}`, ...options],
]) {
  const { status } = spawnSync(process.execPath, [TOOLS.expo, ...step], {
    stdio: 'inherit',
    // The native project is no part of the sources, so it may be replaced without a question.
    env: { ...process.env, EXPO_NO_GIT_STATUS: '1' },
  });
  if (status !== 0) process.exit(status ?? 1);
}
