import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Browser, chromium, type Page } from 'playwright-core';
import { afterAll, test as base, expect, vi } from 'vitest';
import { startSandbox } from '../sandbox/server';
import { barriersOn } from './accessibility';
import { Phone } from './phone';
import { watchSecrets } from './secrets';

/** How long a user would wait for a screen to do what they expect. */
const PATIENCE = 20_000;

let browser: Promise<Browser> | undefined;
afterAll(async () => (await browser)?.close());

/** The screens that were already found to be usable, by their texts and settings. Many flows see the same ones. */
const usable = new Set<string>();

/** Fails when something on the screen hinders people. It waits until nothing moves. */
async function expectNoBarriers(page: Page): Promise<void> {
  const screen = await page.evaluate(() => `${localStorage.SETTINGS}${document.body.textContent}`);
  if (usable.has(screen)) return;
  await vi.waitFor(async () => expect(await barriersOn(page)).toEqual([]), { timeout: PATIENCE, interval: 300 });
  usable.add(screen);
}

/**
 * Each flow has its own back end and its own new phone. At its end, every error must have been caught, and no log may
 * hold a secret.
 */
export const test = base.extend('phone', async ({ task }, { onCleanup }) => {
  browser ??= chromium.launch({ executablePath: process.env.CHROMIUM });
  const sandbox = await startSandbox({ port: 0, webApp: process.env.WEB_APP });
  const phone = await Phone.unpack(await browser, sandbox);
  const { context, page } = phone;
  context.setDefaultTimeout(PATIENCE);
  const secrets = watchSecrets(context);
  phone.atEachScreen = () => expectNoBarriers(page);
  const uncaught: Error[] = [];
  context.on('weberror', (event) => uncaught.push(event.error()));

  onCleanup(async () => {
    if (task.result?.state === 'fail') {
      const path = join(tmpdir(), `${task.name.replace(/\W+/g, '-')}.png`);
      await page.screenshot({ path });
      console.log(`What "${task.name}" saw last: ${path}`);
    }
    const found = await secrets.found(page, phone.typedPins);
    await context.close();
    await sandbox.stop();
    expect({ uncaught, linesWithSecrets: found }).toEqual({ uncaught: [], linesWithSecrets: [] });
  });
  return phone;
});
