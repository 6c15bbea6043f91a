import { test } from './flow';

const PIN = '739146';
const RMA = '476000052';

test('a change that was asked for without network and refused can be asked for again, then a cancellation', async ({
  phone,
}) => {
  await phone.belongsTo('A field engineer', PIN);
  await phone.press('Modules');
  await phone.press('Returns Europe');
  await phone.isOn('Home');
  await phone.press('RMA');
  await phone.press('My RMAs');
  const askForChange = async () => {
    await phone.text(RMA).click();
    await phone.isOn('RMA Details');
    await phone.press('Request Change');
    await phone.press('Yes');
    await phone.sees('Request change has been submitted');
    await phone.press('OK');
  };
  await phone.isOn('My RMAs');
  await phone.page.getByLabel('Type to search').filter({ visible: true }).fill(RMA);

  await phone.loseNetwork();
  await askForChange();
  await phone.sees('Change pending');

  phone.sandbox.controls.refuseNextOperation('The parts have left the hub');
  await phone.regainNetwork();
  await phone.sees('The parts have left the hub');
  await phone.press('Back');

  await phone.page.getByRole('button', { name: 'Refresh' }).filter({ visible: true }).first().click();
  await phone.sees('OPEN');
  await askForChange();
  await phone.sees('OPEN (Change requested)');

  await phone.press('Request Cancellation');
  await phone.press('Yes');
  await phone.sees('Cancellation on request has been submitted');
  await phone.press('OK');
  await phone.sees(/^OPEN \(.*Cancellation requested/);
});

test('a serial number corrected without network is pending until the back end has it', async ({ phone }) => {
  await phone.belongsTo('A field engineer', PIN);
  await phone.press('Modules');
  await phone.press('Returns Europe');
  await phone.isOn('Home');
  await phone.press('RMA');
  await phone.press('My Outstanding Returns');
  const openLine = async () => {
    await phone.isOn('My Outstanding Returns');
    // Wait: the row would take an earlier second press for a double tap.
    await phone.page.clock.runFor(1500);
    await phone.text('476000001').first().click();
    await phone.isOn('RMA Line Details');
  };

  await phone.loseNetwork();
  await openLine();
  await phone.press('Edit Line');
  await phone.page.getByLabel('Serial ID faulty part').fill('K 7');
  await phone.press('Save');
  await openLine();
  await phone.sees('K 7');
  await phone.sees('PENDING');

  await phone.regainNetwork();
  await phone.text('PENDING').waitFor({ state: 'hidden' });
  await phone.sees('K 7');
});
