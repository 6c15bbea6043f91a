import { spawn } from 'node:child_process';

const BUNDLER = 'http://localhost:8081';

// Every page request goes through the back end, so that app and services share one origin as in production.
const bundler = spawn('npx', ['expo', 'start', '--web', '--port', new URL(BUNDLER).port], {
  stdio: 'inherit',
  env: {
    EXPO_PUBLIC_SLACK_WEBHOOK_URL: '/chat',
    ...process.env,
    BROWSER: 'none',
    EXPO_NO_TELEMETRY: '1',
    EXPO_NO_TYPESCRIPT_SETUP: '1',
  },
});
process.on('exit', () => bundler.kill());
process.env.WEB_APP = BUNDLER;

import('../sandbox/main');
