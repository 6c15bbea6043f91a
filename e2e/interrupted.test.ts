import { test } from './flow';

const PIN = '739146';

test('a set-up that was cut off begins again, in one tab at a time', async ({ phone }) => {
  await phone.start();
  await phone.signIn('A field engineer');
  await phone.typePin(PIN);
  await phone.press('Save');
  await phone.sees(/^Initialization: waiting/);

  await phone.start();
  await phone.setUp(PIN);
  await phone.isOn('Modules');

  const tab = await phone.context.newPage();
  await tab.goto(phone.sandbox.address);
  await tab.getByText(/^The app is open in another tab/).waitFor();
});

test('a module that cannot be had is named, can be reported, and keeps nobody from the others', async ({ phone }) => {
  phone.sandbox.controls.planDatabase('5d0000000000000000000001', { error: 'The hub has no data' });
  await phone.start();
  await phone.signIn('A field engineer');
  await phone.setUp(PIN);
  await phone.sees(/^An error occurred when downloading module "Returns Europe"/);
  await phone.press('Feedback');
  await phone.isOn('Feedback');
  await phone.press('Back');
  await phone.press('Continue');
  await phone.isOn('Modules');
});
