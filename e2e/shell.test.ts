import { expect, vi } from 'vitest';
import { test } from './phone';

const PIN = '739146';
const NEWS = { eventId: 'VANTOR_NOTIF_ID', title: 'Maintenance', message: 'Expect slow answers on Sunday.' };

test('what the server tells pops up, counts on the bell and lands in the inbox, also after a dead spot', async ({
  phone,
}) => {
  const { controls } = phone.sandbox;
  await phone.belongsTo("A customer's user", PIN);
  await phone.start();
  await vi.waitFor(() => expect(controls.connectedPhones()).toEqual(['CUSTOMER']), 10_000);

  controls.push('CUSTOMER', NEWS);
  controls.push('CUSTOMER', { ...NEWS, title: 'Holiday hours' });
  await phone.sees('Dismiss all 2');
  await phone.press(/Maintenance/);
  await phone.sees('Holiday hours');
  await phone.press('Notifications 1');
  await phone.sees('Maintenance');
  // What still popped up has gone into the list.
  await vi.waitFor(async () => expect(await phone.text('Holiday hours').count()).toBe(1));

  await phone.loseNetwork();
  await phone.sees('Synchronization is disabled');
  await phone.regainNetwork();
  await phone.text('Synchronization is disabled').waitFor({ state: 'hidden' });
});
