import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

const places: Readonly<Record<string, string | undefined>> = process.env;
const { PATH = '', PROGRAMFILES = '', 'PROGRAMFILES(X86)': PROGRAMFILES_X86 = '', LOCALAPPDATA = '' } = places;

/** Where a browser of this kind is installed, when its folder is not on PATH. */
const USUAL_PLACES: Readonly<Record<string, readonly string[]>> = {
  darwin: ['Google Chrome', 'Chromium', 'Microsoft Edge'].map(
    (name) => `/Applications/${name}.app/Contents/MacOS/${name}`,
  ),
  win32: [PROGRAMFILES, PROGRAMFILES_X86, LOCALAPPDATA].flatMap((folder) => [
    join(folder, 'Google/Chrome/Application/chrome.exe'),
    join(folder, 'Chromium/Application/chrome.exe'),
    join(folder, 'Microsoft/Edge/Application/msedge.exe'),
  ]),
};

function canRun(file: string): boolean {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

const installed = (): string | undefined =>
  [
    ...PATH.split(delimiter).flatMap((folder) => NAMES.map((name) => join(folder, name))),
    ...(USUAL_PLACES[process.platform] ?? []),
  ].find(canRun);

function install(): void {
  if (process.getuid?.() !== 0) return;
  console.log('Chromium is missing: installing it');
  for (const call of [['update'], ['install', '-y', '--no-install-recommends', 'chromium']]) {
    spawnSync('apt-get', call, { stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } });
  }
}

/** Finds the browser for the flows: `CHROMIUM`, or an installed one. If there is none it installs one, where it may. */
export function findChromium(): string {
  const known = process.env.CHROMIUM || installed();
  if (known) return known;
  install();
  const found = installed();
  if (!found) {
    throw new Error('A browser is needed: install Chromium, Chrome or Edge, or name its file in the variable CHROMIUM');
  }
  return found;
}
