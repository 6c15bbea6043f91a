import { execFileSync } from 'node:child_process';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { expect, test } from 'vitest';
import { bundleFile } from '../bundles';

const BUILDS: Readonly<Record<string, string>> = {
  linux: 'linux64-bin/hermesc',
  darwin: 'osx-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

test.each(['android', 'ios'] as const)("the phones' engine can read the code for %s", (system) => {
  const folder = dirname(createRequire(__filename).resolve('hermes-compiler/package.json'));
  const compiler = join(folder, 'hermesc', BUILDS[process.platform] ?? '');
  // Without a name for its file the compiler prints the code. It would put a file in the place of a device.
  const call = () =>
    execFileSync(compiler, ['-emit-binary', '-O0', '-w', bundleFile(system)], { maxBuffer: 256 * 1024 * 1024 });
  expect(call).not.toThrow();
});
