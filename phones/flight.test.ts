import { setTimeout as pass } from 'node:timers/promises';
import { expect } from 'vitest';
import { onAndroid, onIphone } from './flow';

onIphone(
  'an app that was left open during a flight goes by the time of the place, and so on the way back',
  async ({ phone }) => {
    await phone.start();
    await phone.sees('Sign In');
    for (const place of ['America/Chicago', 'Europe/Stockholm']) {
      phone.leave();
      phone.device.timeZone = place;
      phone.comeBack();
      await expect.poll(() => phone.device.knownTimeZone).toBe(place);
    }
  },
);

onAndroid('only an absence that lasts takes the network from the app', async ({ phone }) => {
  await phone.start();
  for (const _ of ['a glance at another app', 'and one more']) {
    phone.comeBack();
    phone.leave();
    phone.skip(3000);
    await pass(20);
  }
  expect(phone.device.hasNetwork).toBe(true);
  phone.skip(3000);
  await expect.poll(() => phone.device.hasNetwork).toBe(false);
});
