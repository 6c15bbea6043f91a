import { expect } from 'vitest';
import { test } from './flow';

const PIN = '739146';
const OTHER_PIN = '518263';

test('a second user sets up the phone anew and finds nothing of the first', async ({ phone }) => {
  phone.sandbox.controls.withdrawModule('CUSTOMER');
  await phone.belongsTo('A member of the support group', PIN);
  await phone.signOut();

  await phone.signIn("A customer's user");
  await phone.sees(/^User Profile does not contain this device/);
  // If it were the owner, they would sign in here.
  await phone.sees('Sign In');
  await phone.press('Reinitialize');
  await phone.sees(/another user.*not sent yet are kept/);
  await phone.signIn("A customer's user", 'Yes');
  await phone.setUp(OTHER_PIN);
  await phone.isOn('Home');
  await phone.press('Main Menu');
  await phone.sees('Feedback');
  expect(await phone.text('Application logs').count(), 'tools of the support group').toBe(0);

  await phone.loseNetwork();
  await phone.start();
  await phone.typePin(PIN);
  await phone.press('Sign In');
  await phone.sees('Invalid SIGNUM or PIN');
  await phone.typePin(OTHER_PIN);
  await phone.press('Sign In');
  await phone.isOn('Home');
});

test('a user whose module was withdrawn reads so, and goes on with the default one', async ({ phone }) => {
  const { controls } = phone.sandbox;
  await phone.likesLight();
  await phone.belongsTo('A field engineer', PIN);
  await phone.press('Modules');
  await phone.press('Returns Europe');
  await phone.isOn('Home');
  await phone.sees('Returns Europe');

  controls.withdrawModule('ENGINEER');
  await phone.start();
  await phone.sees('Restart required');
  await phone.press('OK');
  await phone.isOn('Home');
  await phone.press('Modules');
  await phone.sees('Default module');
  expect(await phone.text('Returns Europe').count()).toBe(0);
});

test('when the server wants the phone set up anew, it asks its user, and knows them afterwards', async ({ phone }) => {
  const { controls } = phone.sandbox;
  await phone.belongsTo("A customer's user", PIN);
  for (const id of Object.keys(controls.profileOf('CUSTOMER')?.devices ?? {})) {
    controls.requireNewDatabases('CUSTOMER', id);
  }
  await phone.start();
  await phone.sees('Reinitialization required');
  await phone.press('Yes');
  await phone.setUp(OTHER_PIN);
  await phone.leaveModulesAsTheyAre();
  await phone.start();
  await phone.isOn('Home');
});
