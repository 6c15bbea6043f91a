import { type BrowserContext, chromium, type Page } from 'playwright-core';
import { type Sandbox, startSandbox } from '../sandbox/server';
import { buildForBrowser } from '../scripts/build';
import { median, report } from './report';

const ROUNDS = 7;

const seesHome = (page: Page) =>
  page.getByRole('heading', { name: 'Home' }).filter({ visible: true }).first().waitFor();
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true }).click();

/** A customer's phone whose databases are there. */
async function setUp(context: BrowserContext, address: string): Promise<void> {
  const page = await context.newPage();
  await page.clock.install();
  await page.goto(address);
  const provider = page.waitForEvent('popup');
  await press(page, 'Sign In');
  await press(await provider, "A customer's user");
  await page.locator('input[type=password]').first().waitFor();
  for (const field of await page.locator('input[type=password]').all()) await field.fill('1234');
  await press(page, 'Save');
  await page.getByText('waiting for requested databases').waitFor();
  await page.clock.fastForward(30_000);
  await seesHome(page);
  await page.close();
}

/** How long until the home screen is there, and how much of that the back end took for its answers. */
async function timed({ controls }: Sandbox, page: Page, begin: () => Promise<unknown>) {
  const earlier = controls.calls().length;
  const began = performance.now();
  await begin();
  await seesHome(page);
  const total = performance.now() - began;
  const answers = controls.calls().slice(earlier);
  return { total, backEnd: answers.reduce((sum, { milliseconds }) => sum + milliseconds, 0) };
}

export async function benchSignIn(executablePath: string): Promise<boolean> {
  buildForBrowser();
  const sandbox = await startSandbox({ port: 0 });
  sandbox.controls.setSingleSignOn(true);
  const browser = await chromium.launch({ executablePath });
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  await setUp(context, sandbox.address);

  const pressed: Awaited<ReturnType<typeof timed>>[] = [];
  const started: typeof pressed = [];
  const page = await context.newPage();
  for (let round = 0; round < ROUNDS; round += 1) {
    started.push(await timed(sandbox, page, () => page.goto(sandbox.address)));
    await press(page, 'Main Menu');
    await press(page, /Logout of the app/);
    await press(page, 'Yes');
    await page.getByText('Sign In', { exact: true }).waitFor();
    pressed.push(await timed(sandbox, page, () => press(page, 'Sign In')));
  }
  await browser.close();
  await sandbox.stop();

  const figure = (name: string, times: typeof pressed) =>
    report({
      name,
      value: median(times.map(({ total }) => total)),
      unit: 'ms',
      // What the back end alone took for its answers.
      floor: median(times.map(({ backEnd }) => backEnd)),
    });
  return [
    figure('from the start to the home screen with a live gateway session', started),
    figure('from "Sign In" to the home screen with a live session at the identity provider', pressed),
  ].every(Boolean);
}
