import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

function onPath(): string | undefined {
  const path: string = process.env.PATH ?? '';
  const folders = path.split(delimiter);
  return folders
    .flatMap((folder) => NAMES.map((name) => join(folder, name)))
    .find((file) => {
      try {
        accessSync(file, constants.X_OK);
        return true;
      } catch {
        return false;
      }
    });
}

function install(): void {
  if (process.getuid?.() !== 0) return;
  console.log('Chromium is missing: installing it');
  for (const call of [['update'], ['install', '-y', '--no-install-recommends', 'chromium']]) {
    spawnSync('apt-get', call, { stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } });
  }
}

/** Finds the browser for the flows: `CHROMIUM`, or the one on PATH. If there is none it installs one, where it may. */
export function findChromium(): string {
  const known = process.env.CHROMIUM || onPath();
  if (known) return known;
  install();
  const installed = onPath();
  if (!installed) throw new Error('Chromium is needed: install it, or name its file in CHROMIUM');
  return installed;
}
