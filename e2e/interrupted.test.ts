import { expect } from 'vitest';
import { test } from './flow';

const PIN = '739146';

test('a set-up that was interrupted begins again, but only in one tab at a time', async ({ phone }) => {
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

test('when one module fails the user gets the others, and can report the failure after a restart, too', async ({
  phone,
}) => {
  const { page } = phone;
  const { controls } = phone.sandbox;
  const said = async () => [await page.getByLabel('Content:').inputValue(), await phone.text('fan.png').isVisible()];
  controls.planDatabase('5d0000000000000000000001', { error: 'The hub has no data' });
  await phone.start();
  await phone.signIn('A field engineer');
  await phone.setUp(PIN);
  await phone.sees(/^An error occurred when downloading module "Returns Europe"/);
  await phone.press('Feedback');
  await phone.isOn('Feedback');
  const choice = page.waitForEvent('filechooser');
  await phone.press('Attach files');
  await (await choice).setFiles({ name: 'fan.png', mimeType: 'image/png', buffer: Buffer.from('picture') });
  await phone.sees('fan.png');
  controls.refuseRequests('/v3.0/Feedbacks', 503, 'Maintenance');
  await phone.press('Send');
  await phone.sees(/^We are unable to send your feedback/);
  const report = ['Initialization error', true];
  expect(await said()).toEqual(report);

  await phone.start();
  await phone.isOn('Home');
  await phone.press('Main Menu');
  await phone.press(/Send feedback/);
  await phone.isOn('Feedback');
  expect(await said()).toEqual(report);
  await phone.press('Send');
  await phone.sees(/^Thank you for your feedback/);
  expect(controls.reports()[0]?.attachmentsIds).toHaveLength(2);
});
