import { expect } from 'vitest';
import { onIphone } from './flow';

const PIN = '739146';

onIphone('a message appears after the page with the pictures has closed, also on a slow phone', async ({ phone }) => {
  await phone.belongsTo('A field engineer', PIN);
  await phone.isOn('Modules');
  await phone.press('Back');
  await phone.press('Main Menu');
  await phone.press(/Send feedback/);
  await phone.press('Attach files');
  await phone.sees('fan.png');
  // The button takes no second press too soon.
  phone.skip(1500);
  await phone.type('Subject:', 'Fan');
  phone.device.windowDelay = 900;
  await phone.press('Attach files');
  await phone.press('Close');
});

onIphone(
  'guides open as often as they are wanted, and a call begins, while the phone is being turned',
  async ({ phone }) => {
    phone.device.shape = { width: 844, height: 390, insets: { top: 0, right: 47, bottom: 21, left: 47 } };
    await phone.start();
    for (const _ of ['the first time', 'again']) {
      await phone.press('Having trouble signing in?');
      await phone.press(/authentication/i);
    }
    await phone.press('Having trouble signing in?');
    await phone.press('+46 8 465 004 00');
    await phone.press('Yes');
    await expect.poll(() => phone.device.opened.at(-1)).toBe('tel:+46846500400');
  },
);
