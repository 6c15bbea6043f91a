import { chromium } from 'playwright-core';
import { Phone } from '../e2e/phone';
import { startSandbox } from '../sandbox/server';
import { buildForBrowser } from '../scripts/build';
import { median, report } from './report';

const ROUNDS = 7;
const USER = "A customer's user";

/** The time until the home screen appears, and how much of it the back end needed for its answers. */
async function timed(phone: Phone, begin: () => Promise<unknown>) {
  const { controls } = phone.sandbox;
  const earlier = controls.calls().length;
  const began = performance.now();
  await begin();
  await phone.isOn('Home');
  const total = performance.now() - began;
  const answers = controls.calls().slice(earlier);
  return { total, backEnd: answers.reduce((sum, { milliseconds }) => sum + milliseconds, 0) };
}

export async function benchSignIn(executablePath: string): Promise<boolean> {
  buildForBrowser();
  const sandbox = await startSandbox({ port: 0 });
  const browser = await chromium.launch({ executablePath });
  const phone = await Phone.unpack(browser, sandbox);
  await phone.belongsTo(USER, '1234');

  const pressed: Awaited<ReturnType<typeof timed>>[] = [];
  const started: typeof pressed = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    started.push(await timed(phone, phone.start));
    await phone.signOut();
    pressed.push(await timed(phone, () => phone.signIn(USER)));
  }
  await browser.close();
  await sandbox.stop();

  const figure = (name: string, times: typeof pressed) =>
    report({
      name,
      value: median(times.map(({ total }) => total)),
      unit: 'ms',
      // The time that the back end alone needed for its answers.
      floor: median(times.map(({ backEnd }) => backEnd)),
    });
  return [
    figure('from the start to the home screen with a live gateway session', started),
    figure('from "Sign In" to the home screen, by one press at the identity provider', pressed),
  ].every(Boolean);
}
