import { cpSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type CDPSession, chromium } from 'playwright-core';
import { type Sandbox, startSandbox } from '../sandbox/server';
import { buildForBrowser } from '../scripts/build';
import { buildPage } from './build';
import { median, report } from './report';

const ROUNDS = 15;

interface Start {
  /** The time from the request for the page until its first control can be used. */
  readonly usableAfter: number;
  /** The size of the code that is loaded by then, as it was sent. */
  readonly codeSize: number;
}

/** Runs in the page, and writes what it has measured into the address. */
const stopwatch = (control: string) => `<script>(function look() {
  if (!document.querySelector('[data-testid="${control}"]')) return requestAnimationFrame(look);
  const now = performance.now();
  const scripts = performance.getEntriesByType('resource').filter(({ name }) => name.includes('.js'));
  const size = scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
  location.hash = now + ',' + size / 1000;
})()</script>`;

/** Serves a built page that measures the time until the given control appears. */
async function serve(page: string, control: string): Promise<Sandbox> {
  const folder = mkdtempSync(join(tmpdir(), 'bench-start-'));
  cpSync(page, folder, { recursive: true });
  const file = join(folder, 'index.html');
  writeFileSync(file, readFileSync(file, 'utf8').replace('<head>', `<head>${stopwatch(control)}`));
  const sandbox = await startSandbox({ port: 0, webApp: folder });
  return {
    ...sandbox,
    stop: async () => {
      await sandbox.stop();
      rmSync(folder, { recursive: true, force: true });
    },
  };
}

/**
 * Opens the page as people do, with no developer tool attached. With one, the browser would read all code again for
 * each stack trace, and run code of its own during the start.
 */
async function start(browser: CDPSession, browserContextId: string, url: string): Promise<Start> {
  const window = { newWindow: true, width: 390, height: 844 };
  const { targetId } = await browser.send('Target.createTarget', { url, browserContextId, ...window });
  let measured: RegExpExecArray | null = null;
  while (!measured) {
    await new Promise((resolve) => setTimeout(resolve, 50));
    const { targetInfo } = await browser.send('Target.getTargetInfo', { targetId });
    measured = /#(.+),(.+)/.exec(targetInfo.url);
  }
  await browser.send('Target.closeTarget', { targetId });
  return { usableAfter: Number(measured[1]), codeSize: Number(measured[2]) };
}

interface Visits {
  readonly first: Start;
  /** The start with everything in the browser's cache. */
  readonly next: Start;
}

/** The first start in a new browser, and the second one. */
async function starts(browser: CDPSession, { address }: Sandbox): Promise<Visits> {
  const { browserContextId } = await browser.send('Target.createBrowserContext');
  const first = await start(browser, browserContextId, address);
  const next = await start(browser, browserContextId, address);
  await browser.send('Target.disposeBrowserContext', { browserContextId });
  return { first, next };
}

export async function benchStart(executablePath: string): Promise<boolean> {
  buildForBrowser();
  const emptyApp = buildPage('empty');
  const served = {
    empty: await serve(emptyApp, 'usable'),
    app: await serve('dist', 'loginBtn'),
  };
  const browser = await chromium.launch({ executablePath });
  const session = await browser.newBrowserCDPSession();
  const rounds: Readonly<Record<keyof typeof served, Visits>>[] = [];
  // Take turns, so that a busy machine slows down both.
  for (let round = 0; round < ROUNDS; round += 1) {
    rounds.push({
      empty: await starts(session, served.empty),
      app: await starts(session, served.app),
    });
  }
  await browser.close();
  await Promise.all(Object.values(served).map(({ stop }) => stop()));
  rmSync(emptyApp, { recursive: true, force: true });

  const middle = (page: keyof typeof served, visit: keyof Visits, key: keyof Start = 'usableAfter') =>
    median(rounds.map((round) => round[page][visit][key]));
  return [
    report({
      name: 'start to a usable sign-in screen',
      value: middle('app', 'first'),
      unit: 'ms',
      floor: middle('empty', 'first'),
      budget: { timesFloor: 1.25 },
    }),
    report({
      name: 'the same with everything cached',
      value: middle('app', 'next'),
      unit: 'ms',
      floor: middle('empty', 'next'),
      budget: { timesFloor: 1.25 },
    }),
    report({
      name: 'code loaded at start, compressed',
      value: middle('app', 'first', 'codeSize'),
      unit: 'kB',
      floor: middle('empty', 'first', 'codeSize'),
      budget: { atMost: 450 },
    }),
  ].every(Boolean);
}
