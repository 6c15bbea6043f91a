import { expect, vi } from 'vitest';
import { test } from './flow';

const PIN = '739146';
const NEWS = { eventId: 'VANTOR_NOTIF_ID', title: 'Maintenance', message: 'Expect slow answers on Sunday.' };

test('news pop up, count on the bell and land in the inbox; a lost network shows until it is back', async ({
  phone,
}) => {
  const { controls } = phone.sandbox;
  await phone.likesLight();
  await phone.belongsTo("A customer's user", PIN);
  // When the app asks for missed notifications, it has begun to listen.
  const asked = controls.calls('/Notifications').length;
  await phone.start();
  await vi.waitFor(() => expect(controls.calls('/Notifications').length).toBeGreaterThan(asked), 10_000);

  controls.push('CUSTOMER', NEWS);
  controls.push('CUSTOMER', { ...NEWS, title: 'Holiday hours' });
  await phone.sees('Dismiss all 2');
  await phone.press(/Maintenance/);
  await phone.sees('Holiday hours');
  await phone.press('Notifications 1');
  await phone.sees('Maintenance');
  // The inbox now holds the news that was still popping up.
  await vi.waitFor(async () => expect(await phone.text('Holiday hours').count()).toBe(1));

  await phone.loseNetwork();
  await phone.sees('Synchronization is disabled');
  await phone.regainNetwork();
  await phone.text('Synchronization is disabled').waitFor({ state: 'hidden' });
});

test("a browser's Back does what a phone's back key does", async ({ phone }) => {
  const { page } = phone;
  const goBack = () => page.evaluate(() => history.back());
  await page.goto(`${phone.sandbox.address}/sandbox`);
  await phone.start();
  await phone.signIn('Cancel');
  await phone.sees('Sign In');
  await goBack();
  await page.waitForURL('**/sandbox');

  await phone.belongsTo("A customer's user", PIN);
  await phone.press('Main Menu');
  await phone.press(/Manage application settings/);
  await phone.isOn('Settings');
  await goBack();
  await phone.isOn('Home');
  await goBack();
  await page.getByRole('dialog', { name: 'Confirm exit' }).waitFor();
  await goBack();
  await phone.text('Confirm exit').waitFor({ state: 'hidden' });

  await goBack();
  await phone.press('Yes');
  await phone.sees(/The app is closed/);
  await goBack();
  await page.waitForURL('**/sandbox');
});
