import { test } from './flow';

const PIN = '739146';
const RMA = '476000052';

test('a change asked for without network is refused with a reason, and can be asked for again', async ({ phone }) => {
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
    await phone.sees('Change pending');
  };
  await phone.isOn('My RMAs');
  await phone.page.getByLabel('Type to search').filter({ visible: true }).fill(RMA);

  await phone.loseNetwork();
  await askForChange();

  phone.sandbox.controls.refuseNextOperation('The parts have left the hub');
  await phone.regainNetwork();
  await phone.sees('The parts have left the hub');
  await phone.press('Back');

  await phone.page.getByRole('button', { name: 'Refresh' }).filter({ visible: true }).first().click();
  await phone.sees('OPEN');
  await askForChange();
  await phone.sees('OPEN (Change requested)');
});
