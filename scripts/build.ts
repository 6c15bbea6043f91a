import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { extname, join } from 'node:path';
import { TOOLS } from './tools';

const SOURCES = [
  'application',
  'base',
  'components',
  'device',
  'public',
  'index.ts',
  'app.config.ts',
  'metro.config.js',
  'scripts/bundler.js',
  'babel.config.js',
  'package-lock.json',
  'patches',
];
const OUTPUT = 'dist';
/** The build writes this file last, so an interrupted build does not have it. */
const FILES = join(OUTPUT, 'files.json');

const newest = (path: string): number => {
  const stat = statSync(path);
  if (!stat.isDirectory()) return stat.mtimeMs;
  return Math.max(stat.mtimeMs, ...readdirSync(path).map((name) => newest(join(path, name))));
};

/** Whether this file of a build is newer than all sources of the app. */
export const isFresh = (file: string): boolean =>
  existsSync(file) && statSync(file).mtimeMs > Math.max(...SOURCES.filter((path) => existsSync(path)).map(newest));

/** The page loads these files after the start, so that the app works without network (`public/index.html`). */
function listFiles(): void {
  const files = ['_expo', 'assets'].flatMap((folder) =>
    readdirSync(join(OUTPUT, folder), { recursive: true, encoding: 'utf8' })
      .filter((path) => extname(path))
      .map((path) => `/${folder}/${path}`),
  );
  writeFileSync(FILES, JSON.stringify(files));
}

/**
 * Puts the module loader into the page, since nothing can run before it. The code that only later screens share is just
 * named there, and loaded when a screen needs it (`device/root/importCode.js`).
 */
function arrangeScripts(folder: string): void {
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8')
    .replace(
      /<script src="([^"]*\/__expo-metro-runtime-[^"]*)" defer><\/script>/,
      (_, address: string) => `<script>${readFileSync(join(folder, address), 'utf8')}</script>`,
    )
    .replace(
      /(<\/head>[\s\S]*)<script src="([^"]*\/__common-[^"]*)" defer><\/script>/,
      (_, between: string, address: string) => `<meta name="shared-code" content="${address}" />${between}`,
    );
  writeFileSync(page, html);
}

/** Exports the web app whose configuration is in `cwd`. */
export function exportForBrowser(output: string, cwd = process.cwd()): void {
  const { status, stdout, stderr } = spawnSync(
    process.execPath,
    [TOOLS.expo, 'export', '-p', 'web', '--output-dir', output],
    {
      cwd,
      env: { EXPO_PUBLIC_SLACK_WEBHOOK_URL: '/chat', ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1' },
      encoding: 'utf8',
    },
  );
  if (status !== 0) throw new Error(`The build failed:\n${stdout}\n${stderr}`);
  arrangeScripts(output);
}

/** Builds the app for the browser into `dist`, unless the last build is newer than all sources. */
export function buildForBrowser(): void {
  if (isFresh(FILES)) return;
  console.log('Building the app for the browser');
  exportForBrowser(OUTPUT);
  listFiles();
}
