import { spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { isFresh } from '../scripts/build';
import { TOOLS } from '../scripts/tools';

const OUTPUT = join('phones', 'dist');
const PLATFORMS = ['-p', 'android', '-p', 'ios'];
/** Phones get bytecode, but Node runs the text. */
const AS_TEXT = ['--no-bytecode', '--no-minify'];

/** Runs once before all flows, and bundles the app for phones. `PHONE_BUNDLES` names the folder of another build. */
export function setup(): void {
  if (process.env.PHONE_BUNDLES) return;
  process.env.PHONE_BUNDLES = OUTPUT;
  if (isFresh(join(OUTPUT, 'metadata.json'))) return;
  console.log('Bundling the app for phones');
  const { status, stdout, stderr } = spawnSync(
    process.execPath,
    [TOOLS.expo, 'export', ...PLATFORMS, ...AS_TEXT, '--output-dir', OUTPUT],
    {
      env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OVERRIDE_METRO_CONFIG: 'phones/metro.config.js' },
      encoding: 'utf8',
    },
  );
  if (status !== 0) throw new Error(`The phones' bundles failed:\n${stdout}\n${stderr}`);
}
