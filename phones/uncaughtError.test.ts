import { expect } from 'vitest';
import { onAndroid } from './flow';

onAndroid('after an error that nobody has thought of, the app can still be used', async ({ phone }) => {
  await phone.start();
  await phone.sees('Sign In');
  phone.skip(10_000);
  phone.failInside('Nobody has thought of this');
  await expect
    .poll(() => phone.device.faults.splice(0))
    .toEqual([expect.stringMatching(/^Uncaught: .*thought of this/)]);
  await phone.press('Having trouble signing in?');
  await phone.sees('Contact and support');
});
