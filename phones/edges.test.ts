import { onAndroid, onIphone } from './flow';
import { openRmas } from './openRmas';

/** A phone with three system buttons on its screen. When it is turned, they stay at their end of it. */
const UPRIGHT = { width: 360, height: 640, insets: { top: 24, right: 0, bottom: 48, left: 0 } };
const LYING = { width: 640, height: 360, insets: { top: 24, right: 48, bottom: 0, left: 0 } };

onAndroid("the phone's own buttons cover none of the app's, however the phone is turned", async ({ phone }) => {
  phone.device.shape = UPRIGHT;
  await openRmas(phone);
  await phone.sees(/out of/);
  expect(phone.outOfReach()).toEqual([]);
  await phone.press('New');
  await phone.isOn('RMA Creation');
  expect(phone.outOfReach()).toEqual([]);

  phone.device.shape = LYING;
  await phone.start();
  await phone.isOn('Home');
  await phone.press('Main Menu');
  await phone.press(/^Network Site-ID/);
  await phone.press('Search');
  await phone.sees(/^FJM_/);
  expect(phone.outOfReach()).toEqual([]);

  // The rows of this list have a button that a swipe brings in.
  await phone.start();
  await phone.press('RMA');
  await phone.press('Pickup RMA');
  await phone.press(/^4760000\d\d OPEN/);
  await phone.press('Select');
  await phone.press('RMA, 1');
  await phone.sees(/^1\. 4760000/);
  expect(phone.outOfReach()).toEqual([]);
});

onIphone('a notice that stays does not lie over the field without which nobody can order', async ({ phone }) => {
  await openRmas(phone);
  await phone.press('New');
  await phone.isOn('RMA Creation');
  phone.sandbox.controls.endGatewaySession();
  phone.leave();
  phone.comeBack();
  await phone.sees('Log in required');
  await phone.press('Add Line');
  await phone.sees(/^Part ID/);
  expect(phone.isBelow(/^Part ID/, /Click here to log in online!/)).toBe(true);
});
