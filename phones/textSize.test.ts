import { expect } from 'vitest';
import { onAndroid, onIphone } from './flow';
import { openRmas } from './openRmas';

onIphone(
  'whoever needs the largest texts, on a small iPhone, can choose a module, read dates and fill in forms',
  async ({ phone }) => {
    phone.device.shape = { width: 320, height: 568, insets: { top: 20, right: 0, bottom: 0, left: 0 }, textSize: 3.1 };
    await phone.belongsTo('A field engineer', '739146');
    await phone.chooseModule('Returns Europe');
    await phone.press('RMA');
    await phone.press('My Outstanding Returns');
    await phone.sees(/out of/);
    expect(phone.brokenTexts()).toEqual([]);
    await phone.press('Back');
    await phone.press('My RMAs');
    await phone.press('New');
    await phone.isOn('RMA Creation');
    expect(phone.brokenTexts()).toEqual([]);
  },
);

onAndroid('larger texts leave dates, names and numbers whole, and titles clear of notices', async ({ phone }) => {
  phone.device.shape = { width: 360, height: 640, insets: { top: 24, right: 0, bottom: 0, left: 0 }, textSize: 1.3 };
  await phone.belongsTo('A field engineer', '739146');
  await phone.chooseModule('Returns Europe');
  await phone.sees(/^Synchronization completed/);
  expect(phone.isBelow(/^Synchronization completed/, 'Home')).toBe(true);

  await phone.press('Insights');
  await phone.press('Insights via Return Rate');
  await phone.isOn('Insights via Return Rate');
  phone.sandbox.controls.push('everybody', { eventId: 'VANTOR_NOTIF_ID', title: 'Maintenance', message: 'Tonight' });
  await phone.sees('Maintenance');
  expect(phone.isBelow('Maintenance', 'Insights via Return Rate')).toBe(true);
  await phone.press('Dismiss');
  await phone.press('Search');
  await phone.sees('Data Table');
  expect(phone.brokenTexts()).toEqual([]);
  await phone.goBackTo('Insights');
  await phone.goBackTo('Home');

  await phone.press('Radio Site Analytics');
  await phone.press('Find Node');
  await phone.press(/^Name:.*CATHEDRAL/);
  await phone.press(/^Cell Status/);
  await phone.sees('FJM0007_B7_1');
  expect(phone.brokenTexts()).toEqual([]);
});

onAndroid('a name that has no room beside its value stands above it, and no word is broken', async ({ phone }) => {
  const insets = { top: 24, right: 0, bottom: 0, left: 0 };
  phone.device.shape = { width: 360, height: 640, insets, textSize: 1.5 };
  await openRmas(phone);
  await phone.press(/^RMA Number: 4760000/);
  await phone.isOn('RMA Details');
  await phone.press('RMA Lines');
  await phone.press(/^Part ID/);
  await phone.sees('Description');
  expect(phone.brokenTexts()).toEqual([]);

  for (const shape of [
    { width: 320, height: 568, insets, textSize: 1.3 },
    { width: 390, height: 844, insets, textSize: 2 },
  ]) {
    phone.device.shape = shape;
    await phone.start();
    await phone.press('Insights');
    await phone.press('Insights via Return Rate');
    await phone.sees('Locations:');
    expect(phone.brokenTexts()).toEqual([]);
  }
  await phone.press('Search');
  await phone.sees('Data Table');
  expect(phone.brokenTexts()).toEqual([]);
});
