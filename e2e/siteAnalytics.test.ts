import { expect } from 'vitest';
import { test } from './flow';
import type { Phone } from './phone';

const EXPLANATION = /^Admitted UEs:/;

const openAnalytics = async (phone: Phone) => {
  await phone.belongsTo('A field engineer', '739146');
  await phone.press('Modules');
  await phone.press('Returns Europe');
  await phone.isOn('Home');
  await phone.press('Radio Site Analytics');
};

test('an engineer on the way to a site orders a check of it, and reads what is wrong there', async ({ phone }) => {
  const { controls } = phone.sandbox;
  await openAnalytics(phone);
  await phone.press('OnDemand');
  // The message about blocked customers stays for a while, but the user can go on.
  await phone.sees(/^We're sorry/);
  await phone.press('Back');
  await phone.press('OnDemand');
  await phone.press('Choose Node(s)');
  await phone.isOn('Node(s) search');
  await phone.press('Name: FJM0007_CATHEDRAL');
  await phone.press('Select');
  await phone.press('Submit');
  await phone.isOn('Job details');
  await phone.sees('Submitted');
  controls.finishJobs();
  await phone.press('Refresh');
  await phone.sees('Complete');

  await phone.press('Node Details');
  await phone.isOn('Node Details');
  await phone.press(/^Cell Status/);
  await phone.isOn('Site Details');
  await phone.sees('FJM0007_B7_1');
  await phone.press('Next columns');
  await phone.press('LTE Cell Traffic');
  await phone.press('Admitted UEs');
  await phone.sees(EXPLANATION);
  await phone.press('Back');
  expect(await phone.text(EXPLANATION).count()).toBe(0);
  await phone.press('Show Diagram');
  await phone.isOn('Diagram');
  await phone.sees('BB-1');
  // A tap on a unit explains its LEDs.
  await phone.text('BB-1').click();
  await phone.sees(/OPER: /);
  await phone.press('Center');
  await phone.press('Back');

  await phone.loseNetwork();
  await phone.press(/^HW/);
  await phone.sees('Network connection error.');
  await phone.regainNetwork();
  await phone.sees('BB-1');
});

test('after a repair the engineer compares two checks side by side', async ({ phone }) => {
  await phone.likesLight();
  await openAnalytics(phone);
  await phone.press('Compare Jobs');
  await phone.press('OK');
  await phone.press('Favorite List');
  // Whoever has closed the message about blocked customers does not get it again.
  expect(await phone.text(/^We're sorry/).count()).toBe(0);
  await phone.sees('0 out of 0 items found');
  await phone.press('Favorite List');
  expect(phone.sandbox.controls.calls('/enodeb/sources')).toHaveLength(1);
  await phone.press('Name: FJM0007_CATHEDRAL');
  await phone.sees('12 out of 12 items found');
  const boxes = phone.page.getByRole('checkbox').filter({ visible: true });
  await boxes.nth(0).click();
  await boxes.nth(1).click();
  await phone.press('Compare');
  await phone.isOn('Node Details');
  await phone.press(/UL RSSI/);
  await phone.isOn('Site Details');
  await phone.sees('PUSCH');
  await phone.press('Back');
  await phone.press('More');
  await phone.isOn('Job details');
  await phone.press('Submit Re-Test');
  await phone.isOn('Job Status');
  await phone.sees('Submitted');
});
