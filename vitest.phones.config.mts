import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    globals: true,
    environment: 'node',
    chaiConfig: { truncateThreshold: 0 },
    // Other flows keep the machine busy.
    expect: { poll: { timeout: 20_000 } },
    include: ['phones/**/*.test.ts'],
    globalSetup: './phones/setup.ts',
    silent: 'passed-only',
    testTimeout: 120_000,
    hookTimeout: 60_000,
    // Each of them runs a phone and its back end.
    maxWorkers: 4,
  },
});
