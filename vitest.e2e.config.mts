import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    globals: true,
    environment: 'node',
    chaiConfig: { truncateThreshold: 0 },
    // Other flows keep the machine busy.
    expect: { poll: { timeout: 20_000 } },
    include: ['e2e/**/*.test.ts'],
    globalSetup: './e2e/setup.ts',
    testTimeout: 120_000,
    hookTimeout: 60_000,
    // The flows share eight cores with the browser that each of them drives.
    maxWorkers: 4,
  },
});
