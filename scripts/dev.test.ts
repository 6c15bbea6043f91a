import { execFile } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';
import { promisify } from 'node:util';
import { TOOLS } from './tools';

test('"npm run dev" ends when its bundler does, also without an error', async () => {
  // The bundler is that of the folder in which the command runs. This one ends at once.
  const folder = mkdtempSync(join(tmpdir(), 'dev-'));
  const bundler = join(folder, 'node_modules/expo/bin/cli');
  mkdirSync(dirname(bundler), { recursive: true });
  writeFileSync(bundler, '');

  const run = promisify(execFile)(process.execPath, [TOOLS.tsx, resolve('scripts/dev.ts')], {
    cwd: folder,
    env: { ...process.env, PORT: '1' },
    timeout: 20_000,
  });

  await expect(run).resolves.toEqual({ stdout: '', stderr: '' });
  rmSync(folder, { recursive: true });
});
