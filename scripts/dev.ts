import { spawn } from 'node:child_process';

// Next to the back end's, so that both can be moved with PORT.
const port = Number(process.env.PORT || 8080) + 1;

// Every page request goes through the back end, so that app and services share one origin as in production.
const command = ['node_modules/expo/bin/cli', 'start', '--web', '--localhost', '--port', String(port)];
const bundler = spawn(process.execPath, command, {
  // With nobody to ask, it gives up a taken port instead of moving to one where the back end does not look.
  stdio: ['ignore', 'inherit', 'inherit'],
  env: {
    EXPO_PUBLIC_SLACK_WEBHOOK_URL: '/chat',
    ...process.env,
    BROWSER: 'none',
    EXPO_NO_TELEMETRY: '1',
    EXPO_NO_TYPESCRIPT_SETUP: '1',
  },
});
// Where the back end cannot start, nothing is left to wait for.
bundler.unref();
process.on('exit', () => bundler.kill());
bundler.on('exit', (code) => {
  if (!code) return;
  process.exitCode = code;
  process.kill(process.pid, 'SIGTERM');
});
process.env.WEB_APP = `http://localhost:${port}`;

import('../sandbox/main');
