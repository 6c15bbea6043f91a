import { expect, onTestFinished } from 'vitest';
import { onAndroid, onIphone } from './flow';
import { openRmas } from './openRmas';
import { Phone } from './Phone';

const PIN = '739146';

/** Scrolls the lines, and opens one again. A swipe is seldom quite level. */
const lookThroughLines = async (phone: Phone) => {
  const line = /^KBB10658\/01/;
  expect(await phone.draw(line, [0, -60])).toBe(true);
  expect(await phone.draw(line, [-30, 4], [-80, 20])).toBe(false);
  await phone.press('Edit');
  await phone.press('Save');
  await phone.isOn('RMA Lines');
};

const order = async (phone: Phone, beforehand?: (phone: Phone) => Promise<void>) => {
  await phone.press('New');
  await phone.isOn('RMA Creation');
  await phone.press('Add Line');
  await phone.press('Part ID');
  await phone.type('Type to search', 'kbb10658');
  await phone.press(/KBB10658\/01/);
  await phone.press('Add Line');
  await phone.isOn('RMA Lines');
  await beforehand?.(phone);
  await phone.press('Order RMA');
  await phone.isOn('My RMAs');
};

onAndroid('RMAs get their numbers, also one that was ordered without network, and are picked up', async ({ phone }) => {
  // Android does not always tell what carries a private network.
  phone.device.network = { type: 'vpn' };
  await openRmas(phone, PIN);
  await order(phone, lookThroughLines);
  // The back end continues its own numbers.
  await phone.sees('476000061');

  phone.loseNetwork();
  await order(phone);
  await phone.sees(/^-\d{13}$/);
  await phone.start();
  await phone.typePin(PIN);
  await phone.press('Sign In');
  await phone.isOn('Home');
  phone.regainNetwork();
  await phone.press(/Click here to log in online!/);
  await phone.signIn('A field engineer');
  await phone.press('RMA');
  await phone.press('My RMAs');
  await phone.sees('476000062');
  await phone.goBackTo('RMA');

  await phone.press('Pickup RMA');
  await phone.press(/^476000062 OPEN/);
  await phone.press('Select');
  await phone.press('RMA, 1');
  expect(await phone.draw(/^1. 476000062/, [-30, 4], [-80, 20])).toBe(false);
  await phone.press('Save');
  await phone.sees('Pickup request has been submitted');
  await phone.press('OK');
  await phone.goBackTo('RMA');
  await phone.press('My RMAs');
  await phone.sees(/^OPEN \(Pickup requested/);
  // Nothing was ordered twice.
  expect(phone.texts()).not.toContain('476000063');
});

onIphone('an iPhone orders over any mobile network, and tells why an order is refused', async ({ phone }) => {
  // An iPhone with an eSIM does not tell its generation.
  phone.device.network = { type: 'cellular' };
  await openRmas(phone, PIN);
  await order(phone);
  await phone.sees('476000061');

  phone.sandbox.controls.refuseNextOperation('The site is unknown');
  await order(phone);
  await phone.sees('ERROR');
  await phone.press('Back');
  await phone.press('Back');
  await phone.press('Main Menu');
  await phone.press(/^Sync Errors/);
  await phone.press(/^Identifier: -/);
  await phone.sees('The site is unknown');
});

onIphone('a new iPhone and the old one it was set up from each get all news', async ({ phone: old }) => {
  await openRmas(old, PIN);
  old.loseNetwork();
  await order(old);
  await old.sees(/^-\d{13}$/);
  old.kill();

  const phone = new Phone('ios', old.sandbox);
  onTestFinished(() => phone.kill());
  phone.device.restore(old.device);
  await phone.start();
  await phone.signIn('A field engineer');
  await phone.sees(/User Profile does not contain this device/);
  await phone.press('Reinitialize');
  await phone.press('Yes');
  await phone.signIn('A field engineer');
  await phone.setUp(PIN);
  await phone.chooseModule('Returns Europe');

  old.regainNetwork();
  await old.start();
  for (const each of [phone, old]) {
    await each.press('RMA');
    await each.press('My RMAs');
    await each.sees('476000061');
    // What waited on both has been ordered once.
    expect(each.texts()).not.toContain('476000062');
  }
});
