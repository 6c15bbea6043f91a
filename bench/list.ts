import { rmSync } from 'node:fs';
import { type Browser, chromium, type Page } from 'playwright-core';
import { startSandbox } from '../sandbox/server';
import { buildPage } from './build';
import { median, report } from './report';

const ROUNDS = 7;
// Each query finds some of the 10,000 serial numbers, and puts another one at the top than the others.
const QUERIES = ['9', '91', '919', '2'];

interface Measured {
  readonly opened: number;
  readonly filtered: number;
  /** How much more memory is in use after scrolling through all records. */
  readonly grown: number;
}

async function heapSize(page: Page): Promise<number> {
  const session = await page.context().newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  return (await session.send('Runtime.getHeapUsage')).usedSize / 1000;
}

async function measure(browser: Browser, address: string): Promise<Measured> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await page.goto(address);
  await page.getByTestId('open').waitFor();
  const opened = await page.evaluate<number>('bench.open()');
  await page.waitForTimeout(300);
  const filtered: number[] = [];
  for (const query of QUERIES) {
    filtered.push(await page.evaluate<number>(`bench.filter('${query}')`));
    await page.waitForTimeout(100);
  }
  await page.evaluate("bench.filter('')");
  const before = await heapSize(page);
  await page.evaluate('bench.scrollThrough()');
  const grown = (await heapSize(page)) - before;
  await context.close();
  return { opened, filtered: median(filtered), grown };
}

export async function benchList(executablePath: string): Promise<boolean> {
  const folder = buildPage('list');
  const sandbox = await startSandbox({ port: 0, webApp: folder });
  const browser = await chromium.launch({ executablePath });
  const kit: Measured[] = [];
  const bare: Measured[] = [];
  // Take turns, so that a busy machine slows down both.
  for (let round = 0; round < ROUNDS; round += 1) {
    bare.push(await measure(browser, `${sandbox.address}/#bare`));
    kit.push(await measure(browser, sandbox.address));
  }
  await browser.close();
  await sandbox.stop();
  rmSync(folder, { recursive: true, force: true });

  const figure = (name: string, key: keyof Measured, unit: 'ms' | 'kB', atMost: number) =>
    report({
      name,
      value: median(kit.map((one) => one[key])),
      unit,
      floor: median(bare.map((one) => one[key])),
      budget: { atMost },
    });
  return [
    figure('a list of 10,000 records opened', 'opened', 'ms', 400),
    figure('a list of 10,000 records filtered', 'filtered', 'ms', 100),
    figure('memory kept after scrolling through 10,000 records', 'grown', 'kB', 10_000),
  ].every(Boolean);
}
