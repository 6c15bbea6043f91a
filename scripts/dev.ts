import { spawn } from 'node:child_process';

// The next port after the back end's, so that `PORT` moves both.
const port = Number(process.env.PORT || 8080) + 1;

// The back end passes page requests on to the bundler, so that app and services have one origin as in production.
const command = ['node_modules/expo/bin/cli', 'start', '--web', '--localhost', '--port', String(port)];
const bundler = spawn(process.execPath, command, {
  // Without input the bundler ends when its port is taken. Otherwise it would take another one, which nobody knows.
  stdio: ['ignore', 'inherit', 'inherit'],
  env: {
    EXPO_PUBLIC_SLACK_WEBHOOK_URL: '/chat',
    ...process.env,
    BROWSER: 'none',
    EXPO_NO_TELEMETRY: '1',
    EXPO_NO_TYPESCRIPT_SETUP: '1',
  },
});
// If the back end cannot start, do not wait for the bundler.
bundler.unref();
process.on('exit', () => bundler.kill());
bundler.on('exit', (code) => {
  if (!code) return;
  process.exitCode = code;
  process.kill(process.pid, 'SIGTERM');
});
process.env.WEB_APP = `http://localhost:${port}`;

import('../sandbox/main');
