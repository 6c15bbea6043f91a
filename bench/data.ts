import { rmSync } from 'node:fs';
import { type Browser, chromium } from 'playwright-core';
import { startSandbox } from '../sandbox/server';
import { buildPage } from './build';
import { median, report } from './report';

const ROUNDS = 5;
const OPERATIONS = 40;

/** Runs the calls one after the other on a new phone. Answers the last result. */
async function run<Result>(browser: Browser, address: string, ...calls: string[]): Promise<Result> {
  const context = await browser.newContext();
  const page = await context.newPage();
  await page.goto(address);
  await page.waitForFunction(() => 'bench' in window);
  let result: unknown;
  for (const call of calls) result = await page.evaluate(`bench.${call}`);
  await context.close();
  return result as Result;
}

export async function benchData(executablePath: string): Promise<boolean> {
  const folder = buildPage('data');
  const sandbox = await startSandbox({ port: 0, webApp: folder });
  const browser = await chromium.launch({ executablePath });
  const on = <Result>(...calls: string[]) => run<Result>(browser, sandbox.address, ...calls);

  const times = { engine: [] as number[], package: [] as number[], few: [] as number[], many: [] as number[] };
  const opening = { storage: [] as number[], database: [] as number[] };
  // Take turns, so that a busy machine slows down both.
  for (let round = 0; round < ROUNDS; round += 1) {
    times.engine.push(await on<number>('bareEngine()'));
    times.package.push(await on<number>('syncPackage()'));
    times.few.push(...(await on<number[]>('fillQueue(10)', `sendOperations(${OPERATIONS})`)));
    times.many.push(...(await on<number[]>('fillQueue(10000)', `sendOperations(${OPERATIONS})`)));
    opening.storage.push(await on<number>('makeLargeDatabase()', 'bareStorage()'));
    opening.database.push(await on<number>('makeLargeDatabase()', 'openLargeDatabase()'));
  }
  await browser.close();
  await sandbox.stop();
  rmSync(folder, { recursive: true, force: true });

  return [
    report({
      name: 'a sync package of 50,000 statements, beside the bare engine',
      value: median(times.package),
      unit: 'ms',
      floor: median(times.engine),
      budget: { timesFloor: 2 },
    }),
    report({
      name: 'sending an operation with 10,000 waiting, beside 10 waiting',
      value: median(times.many),
      unit: 'ms',
      floor: median(times.few),
      budget: { timesFloor: 1.2 },
    }),
    report({
      name: 'opening a database of 50 MB, beside reading as much from the browser in one piece',
      value: median(opening.database),
      unit: 'ms',
      floor: median(opening.storage),
      budget: { atMost: 1500 },
    }),
  ].every(Boolean);
}
