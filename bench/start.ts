import { rmSync } from 'node:fs';
import { type Browser, chromium } from 'playwright-core';
import { startSandbox } from '../sandbox/server';
import { buildForBrowser } from '../scripts/build';
import { buildPage } from './build';
import { median, report } from './report';

const ROUNDS = 9;

interface Start {
  /** From the request for the page until its first control can be used. */
  readonly usableAfter: number;
  readonly codeSize: number;
}

async function start(browser: Browser, address: string, usable: string): Promise<Start> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  // As text: the compiler adds calls to helpers that the page does not have.
  await page.addInitScript(`(function look() {
    if (document.querySelector('${usable}')) window.usableAfter = performance.now();
    else requestAnimationFrame(look);
  })()`);
  await page.goto(address);
  await page.waitForFunction(() => 'usableAfter' in window);
  const measured = await page.evaluate(() => {
    const { usableAfter } = window as unknown as { usableAfter: number };
    const scripts = performance
      .getEntriesByType('resource')
      .filter(
        (entry): entry is PerformanceResourceTiming => entry.name.includes('.js') && entry.startTime < usableAfter,
      );
    return { usableAfter, codeSize: scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) / 1000 };
  });
  await context.close();
  return measured;
}

export async function benchStart(executablePath: string): Promise<boolean> {
  buildForBrowser();
  const emptyApp = buildPage('empty');

  const [app, empty] = await Promise.all([startSandbox({ port: 0 }), startSandbox({ port: 0, webApp: emptyApp })]);
  const browser = await chromium.launch({ executablePath });
  const starts: Record<'app' | 'empty', Start[]> = { app: [], empty: [] };
  // In turns, so that a busy machine slows both.
  for (let round = 0; round < ROUNDS; round += 1) {
    starts.empty.push(await start(browser, empty.address, '[data-testid="usable"]'));
    starts.app.push(await start(browser, app.address, '[data-testid="loginBtn"]'));
  }
  await browser.close();
  await Promise.all([app.stop(), empty.stop()]);
  rmSync(emptyApp, { recursive: true, force: true });

  const medianOf = (list: readonly Start[], key: keyof Start) => median(list.map((one) => one[key]));
  return [
    report({
      name: 'start to a usable sign-in screen',
      value: medianOf(starts.app, 'usableAfter'),
      unit: 'ms',
      floor: medianOf(starts.empty, 'usableAfter'),
      budget: { timesFloor: 1.5 },
    }),
    report({
      name: 'code loaded at start, compressed',
      value: medianOf(starts.app, 'codeSize'),
      unit: 'kB',
      floor: medianOf(starts.empty, 'codeSize'),
      budget: { atMost: 700 },
    }),
  ].every(Boolean);
}
