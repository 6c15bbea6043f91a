import { expect } from 'vitest';
import { onIphone } from './flow';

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
