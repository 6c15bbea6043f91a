import { rmSync } from 'node:fs';
import { type Browser, type BrowserContext, chromium } from 'playwright-core';
import { startSandbox } from '../sandbox/server';
import { buildForBrowser } from '../scripts/build';
import { buildPage } from './build';
import { type Figure, median, report } from './report';

const ROUNDS = 15;

interface Start {
  /** From the request for the page until its first control can be used. */
  readonly usableAfter: number;
  readonly codeSize: number;
}

async function start(context: BrowserContext, address: string, usable: string): Promise<Start> {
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
  await page.close();
  return measured;
}

/** The first start in a fresh browser, and the next one, when everything lies in the browser's cache. */
async function starts(browser: Browser, address: string, usable: string): Promise<[Start, Start]> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const both: [Start, Start] = [await start(context, address, usable), await start(context, address, usable)];
  await context.close();
  return both;
}

export async function benchStart(executablePath: string): Promise<boolean> {
  buildForBrowser();
  const emptyApp = buildPage('empty');

  const [app, empty] = await Promise.all([startSandbox({ port: 0 }), startSandbox({ port: 0, webApp: emptyApp })]);
  const browser = await chromium.launch({ executablePath });
  const rounds: { readonly app: [Start, Start]; readonly empty: [Start, Start] }[] = [];
  // In turns, so that a busy machine slows both.
  for (let round = 0; round < ROUNDS; round += 1) {
    const floor = await starts(browser, empty.address, '[data-testid="usable"]');
    rounds.push({ empty: floor, app: await starts(browser, app.address, '[data-testid="loginBtn"]') });
  }
  await browser.close();
  await Promise.all([app.stop(), empty.stop()]);
  rmSync(emptyApp, { recursive: true, force: true });

  const figure = (
    name: string,
    visit: 0 | 1,
    key: keyof Start,
    { unit, budget }: Pick<Figure, 'unit' | 'budget'>,
  ): boolean =>
    report({
      name,
      value: median(rounds.map(({ app }) => app[visit][key])),
      unit,
      floor: median(rounds.map(({ empty }) => empty[visit][key])),
      budget,
    });
  return [
    figure('start to a usable sign-in screen', 0, 'usableAfter', { unit: 'ms', budget: { timesFloor: 1.5 } }),
    figure('the same with everything cached', 1, 'usableAfter', { unit: 'ms', budget: { timesFloor: 1.5 } }),
    figure('code loaded at start, compressed', 0, 'codeSize', { unit: 'kB', budget: { atMost: 700 } }),
  ].every(Boolean);
}
