import { spawn } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findChromium } from './chromium';
import { TOOLS } from './tools';

interface Outcome {
  readonly passed: number;
  readonly failed: number;
}

const folder = mkdtempSync(join(tmpdir(), 'tests-'));

const run = (tool: keyof typeof TOOLS, ...words: string[]): Promise<boolean> =>
  new Promise((resolve) => {
    const child = spawn(process.execPath, [TOOLS[tool], ...words], { env: { ...process.env, CI: '1' } });
    let output = '';
    child.stdout.on('data', (text) => {
      output += text;
    });
    child.stderr.on('data', (text) => {
      output += text;
    });
    child.on('close', (code) => {
      if (code !== 0) console.log(output);
      resolve(code === 0);
    });
  });

/** Runs one check and prints one line: its name, its time, and whether it succeeded. */
async function check(title: string, work: () => Promise<boolean | Outcome>): Promise<Outcome> {
  const start = Date.now();
  const result = await work().catch((error) => {
    console.log(error);
    return false;
  });
  const outcome = typeof result === 'boolean' ? { passed: Number(result), failed: Number(!result) } : result;
  const seconds = ((Date.now() - start) / 1000).toFixed(1);
  console.log(
    `${outcome.failed ? '✗' : '✓'} ${title}: ${outcome.passed} passed, ${outcome.failed} failed (${seconds} s)`,
  );
  return outcome;
}

async function vitest(config: string): Promise<Outcome> {
  const report = join(folder, `${config}.json`);
  const isGreen = await run(
    'vitest',
    'run',
    '--config',
    config,
    '--reporter=default',
    '--reporter=json',
    `--outputFile.json=${report}`,
  );
  const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, 'utf8'));
  // When a whole file fails to load, no single test counts as failed.
  return { passed: numPassedTests, failed: isGreen ? 0 : Math.max(1, numFailedTests) };
}

async function main(): Promise<void> {
  const outcomes: Outcome[] = [];
  // The last flows need it. Who has none should not learn that after minutes.
  process.env.CHROMIUM = findChromium();

  outcomes.push(
    ...(await Promise.all([
      check('types', () => run('tsc')),
      check('types on a phone', () => run('tsc', '-p', 'tsconfig.phone.json')),
      check('lint and format', () => run('biome', 'ci')),
    ])),
  );
  outcomes.push(await check('unit and screen tests', () => vitest('vitest.config.mts')));
  outcomes.push(
    ...(await Promise.all([
      check('phone flows', () => vitest('vitest.phones.config.mts')),
      check('native projects', () => run('tsx', 'scripts/prebuild.ts')),
    ])),
  );
  outcomes.push(await check('browser flows', () => vitest('vitest.e2e.config.mts')));

  rmSync(folder, { recursive: true, force: true });
  const sum = (key: keyof Outcome) => outcomes.reduce((total, outcome) => total + outcome[key], 0);
  console.log(`${sum('passed')} passed, ${sum('failed')} failed`);
  process.exitCode = sum('failed') ? 1 : 0;
}

main().catch(({ message }: Error) => {
  console.log(message);
  process.exitCode = 1;
});
