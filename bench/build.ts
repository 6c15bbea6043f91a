import { spawnSync } from 'node:child_process';
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/** Builds the page of a folder beside this file as a release; answers where it lies now. */
export function buildPage(name: string): string {
  const folder = mkdtempSync(join(tmpdir(), `bench-${name}-`));
  const { status, stdout, stderr } = spawnSync('npx', ['expo', 'export', '-p', 'web', '--output-dir', folder], {
    cwd: join(__dirname, name),
    env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1' },
    encoding: 'utf8',
  });
  if (status !== 0) throw new Error(stdout + stderr);
  return folder;
}
